namespace EmberAndOath.Client;

/// <summary>The plate of a card that is being aimed: its picture and name, what to pick next, and the way back.</summary>
public class GenericToolView : View
{
    public const float TALLEST = 310;

    private const float AFTER_WORDS = 40;

    public readonly RoundButton cancelButton = new() { Symbol = "Close" };
    public readonly Seal confirmButton = new() { Kind = SealKind.CONFIRM, Symbol = "Accept", Radius = 88 };

    private readonly HandCard image = new() { Size = 170, Touchable = false };
    private readonly Caption titleLabel = new() { Format = TextStyle.PANEL_TITLE, LocalizesAlignment = true, Height = 76 };
    private readonly Caption instructionLabel = new() { Format = TextStyle.BODY.In(Palette.TEXT_QUIET), LocalizesAlignment = true, Height = 64 };

    /// <summary>What a card shows below its instruction before it is sealed; none for a card that is planned by the tap itself.</summary>
    protected virtual Widget[] Details => [];

    public static T Build<T>(Row plates) where T : GenericToolView, new()
    {
        var view = new T();
        Widget[] details = view.Details;
        view.confirmButton.Active = details.Length > 0;
        var words = new Column
        {
            Across = Align.STRETCH, Padding = new Edges(0, 0, AFTER_WORDS, 0), Children = [view.titleLabel, view.instructionLabel],
        };
        if (details.Length > 0)
            words.AddChild(new Row { Spacing = 16, Padding = new Edges(0, 12, 0, 0), Children = details });
        Row plate = plates.AddChild(ToolPlate.Build(view, view.cancelButton, view.image, words, view.confirmButton));
        plate.Height = details.Length > 0 ? TALLEST : 230;
        return view;
    }

    public void Initialize(CardType picture, Action cancel, Action confirm)
    {
        image.Type = picture;
        titleLabel.Text = Localization.Say(picture.GetNameKey());
        cancelButton.onClick.SetListener(cancel);
        confirmButton.onClick.SetListener(confirm);
    }

    /// <param name="instruction">Ready to be read; empty for none.</param>
    public void SetInstruction(string instruction)
    {
        instructionLabel.Text = instruction;
        instructionLabel.Active = instruction.Length > 0;
    }
}
