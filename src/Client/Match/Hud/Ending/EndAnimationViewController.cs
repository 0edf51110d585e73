using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Celebrates a victory of the local player's side, with a ranking where land decided it. It goes by itself.</summary>
public sealed class EndAnimationViewController : UIModalViewController
{
    public const string MOVE_UP = "moveUp";

    private const float STAYING_SECONDS = 5, LOWER_ON_NARROW_SCREENS = 100;

    /// <summary>Raised once it is gone.</summary>
    public Signal closedEvent = new();

    /// <summary>What stands around the map and has nothing to say meanwhile.</summary>
    public Group? hud;

    private EndAnimationView view = null!;
    private Game game = null!;
    private Routine? closing, nightfall;

    public void Show(Game game, UIViewController parent, Action closed)
    {
        closedEvent.Clear();
        closedEvent += closed;
        Show(game, parent);
    }

    public void Show(Game game, UIViewController parent)
    {
        this.game = game;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        SoundController.Instance.PlayClip(SFX.VICTORY);
        hud?.Alpha = 0;
        view.night.SceneObject.Active = true;
        FadeNight(1);
        if (game.GetLocalPlayer() is { } winner)
            view.winner.Show(winner);
        view.territories.Rect.AnchoredPosition = new(0, ScreenHelper.IsWideScreen() ? 0 : -LOWER_ON_NARROW_SCREENS);
        view.territoriesAnimController.SceneObject.Active = false;
        view.wingsAnimController.PlayAnimation(AnimConstants.OpenKey, ShowRanking, animationFromCurrentState: false, disableOnFinish: false);
    }

    public override void Close(Action? OnFinish)
    {
        closing?.Stop();
        hud?.Alpha = 1;
        base.Close(() =>
        {
            OnFinish?.Invoke();
            closedEvent.Invoke();
            FadeNight(0);
        });
    }

    public void ButtonClick_Close() => Close(null);

    public override void HandleNavigationBack() { }

    protected override void Awake()
    {
        base.Awake();
        view = EndAnimationLayout.Build(UIManager.Instance.modalUI.SceneObject);
        viewGo = view.SceneObject;
        animController = view.animController;
        view.closeButton.onClick += ButtonClick_Close;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        view.night.SceneObject.Destroy();
    }

    private void FadeNight(float to)
    {
        float from = view.night.Alpha;
        nightfall?.Stop();
        nightfall = StartRoutine(Routines.Over(Motion.NORMAL, share =>
        {
            view.night.Alpha = float.Lerp(from, to, share);
            view.night.SceneObject.Active = to > 0 || share < 1;
        }));
    }

    // Where a team or a mission decided, land says nothing.
    private void ShowRanking()
    {
        if (!IsOpen())
            return;

        if (!game.gameSettings.teamGame && !game.Players.Exists(player => player.HasCompletedObjective()))
        {
            view.playerItems.Set(game.Players.OrderByDescending(player => player.NationsOwnedIds.Count));
            view.territoriesAnimController.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
            view.wingsAnimController.PlayAnimation(MOVE_UP, null, animationFromCurrentState: true, disableOnFinish: false);
            view.playerItems.GetActiveItems().ForEach(item => item.AnimateTerritories());
        }

        closing = StartRoutine(CloseLater());
    }

    private IEnumerator CloseLater()
    {
        yield return Wait.Seconds(STAYING_SECONDS);
        if (IsOpen())
            Close(null);
    }
}
