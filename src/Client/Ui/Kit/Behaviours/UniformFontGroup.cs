namespace EmberAndOath.Client;

/// <summary>Gives labels that shrink by themselves the size of the smallest.</summary>
public sealed class UniformFontGroup : Component
{
    public Label[] labels = [];

    private float[]? sizes;

    protected override void OnEnable()
    {
        // Shorter words than last time may be larger again.
        sizes ??= [.. labels.Select(label => label.MaxFontSize)];
        Resize(sizes);
        StartRoutine(Routines.NextFrame(() =>
            Resize([.. Enumerable.Repeat(labels.Select(label => label.FontSize).DefaultIfEmpty().Min(), labels.Length)])));
    }

    private void Resize(float[] sizes)
    {
        for (int i = 0; i < labels.Length; i++)
            labels[i].MaxFontSize = sizes[i];
    }
}
