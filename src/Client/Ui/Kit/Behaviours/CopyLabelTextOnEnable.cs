namespace EmberAndOath.Client;

/// <summary>Copies the text of another label when it is enabled, and again one frame later.</summary>
public sealed class CopyLabelTextOnEnable : Component
{
    public required Label copyContentLabel;

    protected override void OnEnable()
    {
        Copy();
        StartRoutine(Routines.NextFrame(Copy));
    }

    private void Copy()
    {
        Label thisLabel = SceneObject.Get<Label>()!;
        thisLabel.RightToLeft = copyContentLabel.RightToLeft;
        thisLabel.Alignment = copyContentLabel.Alignment;
        thisLabel.Text = copyContentLabel.Text;
    }
}
