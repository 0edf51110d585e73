using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Celebrates a victory of the local player's side, with a ranking where land decided it. It goes by itself.</summary>
public sealed class EndAnimationViewController() : UIModalViewController<EndAnimationView>(EndAnimationLayout.Build)
{
    public const string MOVE_UP = "moveUp";

    private const float STAYING_SECONDS = 5, LOWER_ON_NARROW_SCREENS = 100;

    /// <summary>Raised once it is gone.</summary>
    public Signal closedEvent = new();

    public required MatchHud hud;

    /// <summary>Over the map until the results have come, or it would flash between them and the celebration.</summary>
    private readonly Group night = new() { Alpha = 0 };

    private Game game = null!;
    private Routine? closing, nightfall;

    public void Show(Game game, UIViewController parent, Action closed)
    {
        closedEvent.SetListener(closed);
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
        hud.HideDuring(WhileOpen);
        night.SceneObject.Active = true;
        FadeNight(1);
        if (game.GetLocalPlayer() is { } winner)
            view.winner.Show(winner);
        view.territories.Rect.AnchoredPosition = new(0, ScreenHelper.IsWideScreen() ? 0 : -LOWER_ON_NARROW_SCREENS);
        view.territoriesAnimController.SceneObject.Active = false;
        view.wingsAnimController.Play(AnimConstants.OpenKey, ShowRanking);
    }

    public override void Close(Action? OnFinish)
    {
        closing?.Stop();
        base.Close(() =>
        {
            OnFinish?.Invoke();
            closedEvent.Invoke();
            FadeNight(0);
        });
    }

    public void ButtonClick_Close() => Close(null);

    public override void HandleNavigationBack() { }

    protected override void Connect()
    {
        var cover = new Box { Name = "Night", Place = Place.Fill(), Active = false, Behaviours = [night], Children = [new Dim()] };
        UIManager.Instance.modalUI.AddChild(cover).SceneObject.SetAsFirstSibling();
        WhileAlive.AtEnd(cover.SceneObject.Destroy);
        view.closeButton.onClick += ButtonClick_Close;
    }

    private void FadeNight(float to)
    {
        float from = night.Alpha;
        nightfall?.Stop();
        nightfall = StartRoutine(Routines.Over(Motion.NORMAL, share =>
        {
            night.Alpha = float.Lerp(from, to, share);
            night.SceneObject.Active = to > 0 || share < 1;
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
            view.territoriesAnimController.In();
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
