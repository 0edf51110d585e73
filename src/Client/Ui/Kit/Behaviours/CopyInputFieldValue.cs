namespace EmberAndOath.Client;

/// <summary>Shows the text of an input field on a label. Passwords are shown as asterisks.</summary>
public sealed class CopyInputFieldValue : Component
{
    public required TextControl inputField;

    private Label thisLabel = null!;

    protected override void Awake()
    {
        thisLabel = SceneObject.Get<Label>()!;
        inputField.onValueChanged += Copy;
    }

    protected override void OnEnable() => Copy(inputField.Text);

    protected override void OnDestroy()
    {
        if (inputField != null)
            inputField.onValueChanged -= Copy;
    }

    private void Copy(string text) => thisLabel.Text = inputField.IsSecret ? new string('*', text.Length) : Localization.Prepare(text);
}
