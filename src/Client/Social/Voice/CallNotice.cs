/*
 * Rings for voice calls while a match is on. Build puts the hidden or shown strip into the match's
 * panels and connects its two buttons. Ring lets IncomingCalls decide whether a request is heard,
 * then shows the strip and starts the countdown. Accepting, refusing and running out of time all
 * end in Leave.
 */
namespace EmberAndOath.Client;

/// <summary>Asks during a match whether the player takes a voice call, on a narrow strip that covers no land and doesn't have to be answered.</summary>
public sealed class CallNotice : View
{
    private const float WIDTH = 800, HEIGHT = 116;

    private static readonly Place BESIDE_THE_CHAT = Place.At(Spot.TOP_RIGHT, 390, 14, WIDTH, HEIGHT),
        BELOW_THE_PLAYERS = Place.At(Spot.TOP_RIGHT, 40, 360, WIDTH, HEIGHT);

    /// <summary>
    /// With endless quiet time, a caller who was refused isn't heard again through this notice.
    /// </summary>
    private readonly IncomingCalls calls = new(quietSeconds: float.PositiveInfinity);
    private readonly Caption callerLabel = new() { Format = TextStyle.Display(52), Place = Place.Fill(130, 0, 250, 0) };
    private readonly Seal acceptButton = new() { Kind = SealKind.CONFIRM, Symbol = "Accept", Radius = 44, Place = Place.At(Spot.RIGHT, 144) };
    private readonly Seal refuseButton = new() { Kind = SealKind.SWORN, Symbol = "Cross", Radius = 44, Place = Place.At(Spot.RIGHT, 36) };

    public static CallNotice Build(GameViewController match)
    {
        var notice = new CallNotice();
        match.modePanels.AddChild(new Overlay(notice, new Panel
        {
            Bite = 24, Place = match.headerPlayerListViewController.IsVertical ? BESIDE_THE_CHAT : BELOW_THE_PLAYERS,
            Children =
            [
                new SymbolImage { Symbol = "Phone", Color = Palette.VERDIGRIS.Light, Place = Place.At(Spot.LEFT, 40, 0, 70, 70) },
                notice.callerLabel, notice.acceptButton, notice.refuseButton,
            ],
        }));
        notice.acceptButton.onClick += notice.ButtonClick_Accept;
        notice.refuseButton.onClick += notice.ButtonClick_Refuse;
        return notice;
    }

    public void Ring(VoiceChatRequest request) => calls.Receive(request, caller =>
    {
        if (IsDestroyed)
            return;   // the player has left the match

        callerLabel.Written = caller;
        Show();
        // Running out of time ends the call without a refusal, so the same caller may ring again.
        StartRoutine(calls.RingUntil(() => Leave(calls.End)));
    });

    public void ButtonClick_Accept() => Leave(calls.Accept);

    public void ButtonClick_Refuse() => Leave(calls.Refuse);

    /// <summary>
    /// Stops the countdown before answering. Left running, it could later call Leave again and
    /// silence the next caller.
    /// </summary>
    private void Leave(Action answer)
    {
        StopAllRoutines();
        answer();
        Hide(null);
    }
}
