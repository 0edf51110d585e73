namespace EmberAndOath.Client;

/// <summary>Lets a living avatar in the header show how its player takes what happens.</summary>
public sealed class InGameAvatarViewController : Component
{
    private AnimController? moods;

    /// <summary>Who it feels for.</summary>
    public long userId;

    public AvatarType Avatar { get; set; }

    public void OnActionExecuted(Game game, PlayerAction action, Dictionary<long, List<PlayerAction>> executedActions)
    {
        if (Avatar.GetAnimationType() == AvatarView.AnimationType.NONE || !SceneObject.ActiveInHierarchy
            || game.GetPlayerWithId(userId) is not { } me
            || AvatarReactions.Choose(game, action, me, Avatar, Chance.ForLooks) is not { } mood)
            return;

        if (moods is null)
        {
            moods = AvatarMoods.Build(Transform);
            moods.defaultAnim = null;   // it rests in between, and the header with it
            SceneObject.Add(moods);
        }

        moods.Play(mood);
    }

    protected override void Awake() => WhileAlive.Listen(EventsManager.Instance.OnActionExecuted, OnActionExecuted);
}
