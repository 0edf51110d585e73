namespace EmberAndOath.Client;

/// <summary>Gives several labels that shrink to fit their texts the same size: that of the smallest.</summary>
public sealed class UniformFontGroup : Component
{
    public Label[] labels = [];

    private float[]? sizes;

    protected override void OnEnable()
    {
        // Back to the original sizes first, as the texts may have become shorter.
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
