using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows a help balloon beside a widget.</summary>
public sealed class UIBalloonHelpViewController : BalloonHelpViewController
{
    /// <summary>The distance between widget and balloon, in units of the canvas. The balloon's pointer fills most of it.</summary>
    public const float OFFSET = 70;

    private const float SCREEN_EDGE = 48, PREVIEW_WIDTH = 1200, PREVIEW_HEIGHT = 800;

    private RectTransform? target;

    public static UIBalloonHelpViewController Instance => Screens.Find<UIBalloonHelpViewController>()!;

    /// <param name="autoHideTimer">Seconds; 0 leaves a timer of an earlier text running.</param>
    /// <param name="maxWidth">0 keeps the text on one line as long as that fits the screen.</param>
    public void Display(string text, RectTransform rectTransform, TooltipSide side, Vector2 offset,
        float autoHideTimer, float maxWidth, bool dismissWithTap, Action? onClose)
    {
        OnClose = onClose;
        View.Show();
        View.balloon.MaxWidth = MathF.Min(maxWidth > 0 ? maxWidth : float.PositiveInfinity, UIManager.Instance.overlayUI.Width - 2 * SCREEN_EDGE);
        View.ShowText(text);
        SetupUI(rectTransform, side, offset);
        if (autoHideTimer > 0)
        {
            StopAllRoutines();
            HideAfter(autoHideTimer);
        }

        View.hideButtonGraphic.Touchable = dismissWithTap;
    }

    /// <summary>Shows a text beside a widget for some seconds, for example after a tap on it. It doesn't react to taps itself.</summary>
    /// <param name="maxWidth">0 keeps the text on one line as long as that fits the screen.</param>
    public void ShowHint(string text, Widget beside, TooltipSide side, float seconds, float maxWidth, Vector2 offset = default) =>
        Display(text, beside.Rect, side, offset, seconds, maxWidth, dismissWithTap: false, onClose: null);

    /// <summary>Shows a preview of a skin instead of a text.</summary>
    public void Display(SkinType skinType, RectTransform rectTransform, TooltipSide side, Vector2 offset, bool dismissWithTap, Action? onClose)
    {
        OnClose = onClose;
        View.Show();
        View.ShowPreview(PREVIEW_WIDTH, PREVIEW_HEIGHT);
        SetupUI(rectTransform, side, offset);
        View.hideButtonGraphic.Touchable = dismissWithTap;
        if (Scenes.FindTag(Constants.MAP_PREVIEW)?.Get<ISkinPreview>() is not { } preview)
            return;

        preview.Stop();
        View.actionPreviewGo.Camera = preview.Camera;
        preview.PreviewSkin(skinType, skinType.GetVariants()?[0], loop: true);
    }

    public void SetupUI(RectTransform rectTransform, TooltipSide side, Vector2 offset)
    {
        target = rectTransform;
        View.StandClearOfHand(side, free => StandBeside(rectTransform, free, offset), []);
    }

    protected override void Awake() => WhileAlive.Listen(Scenes.Unloaded, Hide);

    // A text about something that is gone would be taken for one about what has come in its place.
    protected override void Update()
    {
        if (target is not { SceneObject.ActiveInHierarchy: false })
            return;

        target = null;
        Hide();
    }

    private void StandBeside(RectTransform rectTransform, TooltipSide side, Vector2 offset)
    {
        (Vector2 middle, Vector2 half) = View.Measure(rectTransform);
        middle += offset;
        View.Stand(side, side switch
        {
            TooltipSide.RIGHT => middle + new Vector2(half.X + OFFSET, 0),
            TooltipSide.LEFT => middle - new Vector2(half.X + OFFSET, 0),
            TooltipSide.BOTTOM or TooltipSide.BOTTOM_LEFT or TooltipSide.BOTTOM_RIGHT => middle - new Vector2(0, half.Y + OFFSET),
            _ => middle + new Vector2(0, half.Y + OFFSET),
        });
        View.KeepOnScreen(SCREEN_EDGE);
    }
}
