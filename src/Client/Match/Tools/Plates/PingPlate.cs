namespace EmberAndOath.Client;

/// <summary>Shows which message the player is about to send to his teammates, and asks for a territory.</summary>
public sealed class PingPlate : View
{
    public readonly SymbolImage symbol = new() { Size = 70 };
    public readonly Caption pingActionLabel = new() { Format = TextStyle.LABEL.In(Palette.BRASS.Bright), Height = ToolPlate.HEIGHT };
    public readonly RoundButton cancelButton = new() { Symbol = "Close", Radius = 42 };

    public static PingPlate Build(Row plates)
    {
        var plate = new PingPlate();
        var question = new Caption { Text = Localization.Say(LocKey.SELECT_NATION), Format = TextStyle.LEAD, Height = ToolPlate.HEIGHT };
        plates.AddChild(ToolPlate.Build(plate, plate.symbol, plate.pingActionLabel, question, plate.cancelButton));
        return plate;
    }
}
