/*
 * Builds the strip of emotes with its mute and close buttons, which slides in from the bottom
 * edge. Build assigns the pool and the buttons to the given view, and SpectatorChatViewController
 * fills and connects them afterwards.
 */
namespace EmberAndOath.Client;

/// <summary>A spectator's emotes, in a strip beside the button that opens it.</summary>
public sealed class SpectatorChatView : View
{
    /// <summary>
    /// An emote is 176 high in a row of 224, which leaves 24 above and below it.
    /// </summary>
    private const float HEIGHT = 224, EMOTE = 176;

    public ObjectPool<InGameChatEmoteItem, EmoteType> emotePool = null!;
    public RoundButton muteButton = null!, closeButton = null!;

    public static Slide Build(SpectatorChatView view) => new(view, Spot.BOTTOM)
    {
        Children =
        [
            new Row
            {
                // The row fits its width to the emotes in the pool. The panel behind them is free
                // and so doesn't count as an item of the row.
                Place = Place.At(Spot.BOTTOM_RIGHT, HeaderPlayerListViewController.ROOM + 300, 56), Height = HEIGHT, FitsWidth = true,
                Padding = new Edges(48, 0), Spacing = 28, Across = Align.CENTRE,
                Children =
                [
                    new Panel { Place = Place.Fill(), Sizing = { IsFree = true } },
                    new Row { Spacing = 20, Height = EMOTE }
                        .Pool(out view.emotePool, () => new InGameChatEmoteItem { Width = EMOTE, Height = EMOTE }),
                    new Divider { Width = 3, Height = 140 },
                    view.muteButton = new RoundButton { Symbol = "Sound", Radius = 56 },
                    view.closeButton = new RoundButton { Symbol = "Close", Radius = 56 },
                ],
            },
        ],
    };
}
