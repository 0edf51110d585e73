namespace EmberAndOath.Client;

/// <summary>How many copies a card request has received, and how long it still runs.</summary>
public sealed class CardRequestProgress : Widget
{
    public readonly Caption remainingTimeLabel = new() { Format = TextStyle.Body(48).In(Palette.TEXT_QUIET).Outlined(3) };

    private readonly ProgressBar progressBar = new();
    private readonly SymbolImage symbol = new() { Size = 52 };

    /// <param name="note">Stands below the bar, left of the remaining time. Without a note the time is centred.</param>
    public CardRequestProgress(Caption? note = null)
    {
        Height = 160;
        progressBar.SceneObject.Add(new RectTransformFillBar());
        progressBar.Place = Place.Top(ProgressBar.NORMAL);
        AddChild(progressBar);
        AddChild(new Row
        {
            Place = Place.Bottom(70), Along = Align.CENTRE, Spacing = 12,
            Children = note is null ? [symbol, remainingTimeLabel] : [note, symbol, remainingTimeLabel],
        });
    }

    public void Show(UserClanCardRequest request)
    {
        bool isComplete = request.IsComplete();
        progressBar.Kind = isComplete ? ProgressKind.READY : ProgressKind.COPIES;
        progressBar.SceneObject.Get<RectTransformFillBar>()!.FillAmount(request.donatedAmount, request.requestedAmount, showCeiling: true);
        (symbol.Symbol, symbol.Color) = isComplete ? ("Accept", Palette.VERDIGRIS.Bright) : ("Hourglass", Palette.EMBER.Bright);
        remainingTimeLabel.Text = isComplete
            ? Localization.Say(LocKey.CARD_REQUEST_COMPLETE)
            : Localization.Prepare(Countdown.Plain(request.GetRemainingTimeSeconds()));
    }
}
