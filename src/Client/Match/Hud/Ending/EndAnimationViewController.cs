using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Celebrates a victory of the local player's side, with a ranking by territories unless a team or an objective won. It closes by itself.
/// </summary>
public sealed class EndAnimationViewController() : UIModalViewController<EndAnimationView>(EndAnimationLayout.Build)
{
    public const string MOVE_UP = "moveUp";

    private const float STAYING_SECONDS = 5, LOWER_ON_NARROW_SCREENS = 100;

    /// <summary>Raised once it has closed.</summary>
    public Signal closedEvent = new();

    public required MatchHud hud;

    /// <summary>Darkens the map until the results have opened, or it would flash up between the celebration and them.</summary>
    private readonly Group darkness = new() { Alpha = 0 };

    private Game game = null!;
    private Routine? closing, fading;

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
        darkness.SceneObject.Active = true;
        FadeDarkness(1);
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
            FadeDarkness(0);
        });
    }

    public void ButtonClick_Close() => Close(null);

    public override void HandleNavigationBack() { }

    protected override void Connect()
    {
        var cover = new Box { Name = "Darkness", Place = Place.Fill(), Active = false, Behaviours = [darkness], Children = [new Dim()] };
        UIManager.Instance.modalUI.AddChild(cover).SceneObject.SetAsFirstSibling();
        WhileAlive.AtEnd(cover.SceneObject.Destroy);
        view.closeButton.onClick += ButtonClick_Close;
    }

    private void FadeDarkness(float to)
    {
        float from = darkness.Alpha;
        fading?.Stop();
        fading = StartRoutine(Routines.Over(Motion.NORMAL, share =>
        {
            darkness.Alpha = float.Lerp(from, to, share);
            darkness.SceneObject.Active = to > 0 || share < 1;
        }));
    }

    // Not after a team match or a completed objective, where a player's number of territories didn't decide.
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
