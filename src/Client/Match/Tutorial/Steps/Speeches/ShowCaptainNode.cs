using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The captain says something. Unless he waits for a tap, he stays while the next steps run.</summary>
public sealed class ShowCaptainNode : TutorialNode
{
    public Vector2 position;
    public bool catchClicks, showTapToContinue, useCutout = true, resetCutout = true;

    // The player works on while he stands there, and looks at all troops and at his energy.
    protected override IReadOnlyList<Func<SKRect>> Subjects =>
    [
        .. base.Subjects, () => OnScreen.Find(Match.CardDeckView.GetEnergyLabelContainer()),
        .. Match.mapViewController.nationViewControllers.OfType<NationViewController>().Select(territory =>
            (Func<SKRect>)(() => OnScreen.FindTroops(territory.GetTroopPosition(), Match.cameraController.camera))),
    ];

    protected override IEnumerator Run()
    {
        yield return UntilRoundIsOpen();
        if (useCutout)
            Cutout.Show();
        if (useCutout && resetCutout)
            Cutout.SetCutout(Vector2.Zero, Vector2.Zero);
        Captain.ShowCaptain(Text!, position with { Y = position.Y * ScreenHelper.GetResolutionScaleFactor() },
            hideOnClick: !IsFollowedBy<ShowCaptainNode>(), catchClicks, showTapToContinue, Subjects);
        if (catchClicks)
            yield return UntilTapped(Captain.Clicked);
    }
}
