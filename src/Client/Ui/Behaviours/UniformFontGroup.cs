namespace EmberAndOath.Client;

/// <summary>Gives labels that shrink by themselves the size of the smallest.</summary>
public sealed class UniformFontGroup : Component
{
    public Label[] labels = [];

    protected override void OnEnable() => StartRoutine(Routines.NextFrame(() =>
    {
        float smallest = labels.Select(label => label.FontSize).DefaultIfEmpty(float.MaxValue).Min();
        foreach (Label label in labels)
            label.MaxFontSize = smallest;
    }));
}
