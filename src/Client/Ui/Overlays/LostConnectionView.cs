namespace EmberAndOath.Client;

/// <summary>Says that the connection is being restored, with a row of flames as a sign of progress.</summary>
public sealed class LostConnectionView : View
{
    /// <summary>The flames, in the order in which they go out.</summary>
    public SymbolImage[] lights = null!;

    public EmberButton cancelButton = null!;

    public static Modal Build(LostConnectionView view)
    {
        view.lights = [.. Enumerable.Range(0, 4).Select(_ =>
            new SymbolImage { Symbol = "Flame", Color = Palette.EMBER.Bright, Place = Place.Fill() })];
        return new Modal(view, emblem: "Offline")
        {
            Content =
            [
                new Caption { Text = Localization.Say(LocKey.LOST_CONNECTION), Format = TextStyle.MESSAGE.Centred },
                new Row
                {
                    Spacing = 50,
                    Children = [.. view.lights.Reverse().Select(light =>
                        new SymbolImage { Symbol = "Flame", Color = Palette.SOOT_3, Size = 150, Children = [light] })],
                },
                new Caption { Text = Localization.Say(LocKey.CONNECTING), Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Centred },
                view.cancelButton = new EmberButton { Kind = ButtonKind.IRON, Text = Localization.Say(LocKey.CANCEL), Width = 560 },
            ],
        };
    }
}
