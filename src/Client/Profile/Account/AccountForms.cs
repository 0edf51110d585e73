namespace EmberAndOath.Client;

/// <summary>The common parts of all forms for e-mail and password.</summary>
internal static class AccountForms
{
    public const float GAP = 40, BUTTON = 190;

    private const float MODAL_WIDTH = 1500, HINT_SECONDS = 2, HINT_WIDTH = 1500;

    public static TextField Email() => new() { Height = TextField.TALL, Title = Localization.Say(LocKey.EMAIL), Symbol = "Message" };

    public static TextField Password(LocKey title = LocKey.PASSWORD) =>
        new() { Height = TextField.TALL, Title = Localization.Say(title), Symbol = "Lock", IsSecret = true };

    /// <summary>Puts the fields above a button. The Enter key in the last field does the same as the button.</summary>
    public static Column Form(LocKey buttonText, Action submit, params TextField[] fields)
    {
        var button = new EmberButton { Text = Localization.Say(buttonText), Height = BUTTON };
        button.onClick += submit;
        fields[^1].onSubmit += _ => submit();
        foreach (TextField field in fields)
            field.onValueChanged += _ => field.IsWrong = false;
        return new Column { Spacing = GAP, Across = Align.STRETCH, Children = [.. fields, button] };
    }

    public static Modal Modal(View view, LocKey title, params Widget[] content) => new(view)
    {
        PanelWidth = MODAL_WIDTH,
        Title = Localization.Say(title),
        Content =
        [
            new Column { Width = MODAL_WIDTH - 240, Padding = new Edges(0, 30), Spacing = GAP, Across = Align.STRETCH, Children = content },
        ],
    };

    /// <summary>Marks a field as wrong, and explains it in a balloon.</summary>
    public static void Complain(this TextField field, LocKey hint)
    {
        field.IsWrong = true;
        UIBalloonHelpViewController.Instance.ShowHint(Localization.Say(hint), field, TooltipSide.TOP, HINT_SECONDS, HINT_WIDTH);
    }
}
