/*
 * Shows one player of the victory ranking as a panel with avatar, name and a large number. The
 * constructor builds the child widgets once; Initialize fills them for a player and sets the
 * number to 0, and AnimateTerritories then counts it up. Initialize has to come first, since the
 * other methods use the player and the isOwn flag that it stores.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player in the ranking after a victory. His number of territories counts up from 0.</summary>
public sealed class EndGamePanelPlayerItem : Widget, IPoolObject<Player>
{
    public const float WIDTH = 540, HEIGHT = 700;

    private const string ANIMATE_TERRITORIES = "animateTerritories";
    private const float COUNTING_SECONDS = 0.6f;

    private readonly AvatarHexagon avatarView;
    private readonly Caption playerNameLabel;
    private readonly Label territoriesLabel;
    private readonly AnimController territoriesAnimController;
    private Player player = null!;
    private bool isOwn;

    public EndGamePanelPlayerItem()
    {
        Touchable = false;
        Width = WIDTH;
        Height = HEIGHT;
        avatarView = AddChild(new AvatarHexagon { Size = 226, Place = Place.At(Spot.TOP, 0, 74) });
        playerNameLabel = AddChild(new Caption { Place = Place.Top(90, 30, 325, 30) });
        territoriesLabel = AddChild(new Label { Place = Place.Fill(20, 420, 20, 50) });
        territoriesAnimController = territoriesLabel.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(ANIMATE_TERRITORIES)
                {
                    new LandingAnim { targetTransform = territoriesLabel.Transform, fromScale = 0.5f, duration = COUNTING_SECONDS },
                },
            },
        });
    }

    public void Initialize(Player content)
    {
        player = content;
        avatarView.Show(player);
        isOwn = player.game.IsPlayerLocal(player);
        playerNameLabel.Format = TextStyle.PANEL_TITLE.In(isOwn ? Palette.PAPER_INK : Palette.TEXT_QUIET).Centred with { MinSize = 28, Ellipsis = true };
        playerNameLabel.Text = player.LabelName;
        // His own number is always in wax colour. For the others, a player without territories is
        // fainter than one who still has some.
        SKColor color = isOwn ? Palette.WAX.Base : player.NationsOwnedIds.Count > 0 ? Palette.TEXT : Palette.TEXT_FAINT;
        territoriesLabel.Format = TextStyle.Display(isOwn ? 250 : 190).In(color).Centred;
        territoriesLabel.Text = "0";
        // Draw chooses the background by isOwn, so the panel has to be painted again for a new
        // player.
        Redraw();
    }

    public void AnimateTerritories()
    {
        territoriesAnimController.PlayAnimation(ANIMATE_TERRITORIES, null, animationFromCurrentState: true, disableOnFinish: false);
        int territories = player.NationsOwnedIds.Count;
        // The count lasts as long as the landing animation. With 17 territories, half the time
        // gives 8.5, which MathF.Round takes to the even 8, and the full share gives exactly 17.
        StartRoutine(Routines.Over(COUNTING_SECONDS,
            share => territoriesLabel.Text = Formats.Number((int)MathF.Round(territories * share))));
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(0, isOwn ? 0 : 20);
        // The panels of the others are 660 high instead of 700 and start 20 lower, which leaves 20
        // free above and below, so the local player's stands out.
        float height = isOwn ? Height : Height - 40;
        if (isOwn)
            canvas.Vellum(Width, height, 40);
        else
            canvas.SootPanel(Width, height, 36);
        canvas.Restore();
    }
}
