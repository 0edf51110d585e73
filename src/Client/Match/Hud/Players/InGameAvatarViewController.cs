namespace EmberAndOath.Client;

/// <summary>Lets an animated avatar in the header react to the actions that are played.</summary>
public sealed class InGameAvatarViewController : Component
{
    private AnimController? moods;

    /// <summary>The player whose avatar this is.</summary>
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
            moods.defaultAnim = null;   // no idle animation, so that the header isn't redrawn all the time
            SceneObject.Add(moods);
        }

        moods.Play(mood);
    }

    protected override void Awake() => WhileAlive.Listen(EventsManager.Instance.OnActionExecuted, OnActionExecuted);
}
