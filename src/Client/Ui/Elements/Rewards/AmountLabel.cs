namespace EmberAndOath.Client;

/// <summary>How many there are of a reward: "x150", readable on any picture.</summary>
public sealed class AmountLabel : Label
{
    public AmountLabel(float size = 200)
    {
        Format = TextStyle.Display(size).Centred.Outlined(MathF.Min(8, size * 0.07f)) with { Weight = 900 };
        Height = size * 1.4f;
    }

    public long Amount
    {
        set => Text = $"<size=60%>x</size>{Formats.Number(value)}";
    }
}
