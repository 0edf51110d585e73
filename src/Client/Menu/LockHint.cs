using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>How the menu answers a tap on what isn't open yet: with a balloon beside it, which goes by itself.</summary>
public static class LockHint
{
    private const float SECONDS = 2, WIDEST = 1500;

    public static void Show(LocKey text, Widget beside, TooltipSide side) => Show(Localization.Say(text), beside, side);

    public static void Show(string text, Widget beside, TooltipSide side, Vector2 offset = default) =>
        UIBalloonHelpViewController.Instance.ShowHint(text, beside, side, SECONDS, WIDEST, offset);
}
