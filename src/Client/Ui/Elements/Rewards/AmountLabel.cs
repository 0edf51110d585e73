namespace EmberAndOath.Client;

/// <summary>The amount of a reward, such as "x150", with an outline so that it is readable on any picture.</summary>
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
