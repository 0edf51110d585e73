namespace EmberAndOath.Client;

/// <summary>The plate of the card that is being used: its picture and name, what to pick next, and a button that cancels it.</summary>
public class GenericToolView : View
{
    /// <summary>The height of a plate with <see cref="Details"/>.</summary>
    public const float TALLEST = 310;

    private const float HEIGHT = 230, AFTER_TEXTS = 40;

    public readonly RoundButton cancelButton = new() { Symbol = "Close" };
    public readonly Seal confirmButton = new() { Kind = SealKind.CONFIRM, Symbol = "Accept", Radius = 88 };

    private readonly HandCard image = new() { Size = 170, Touchable = false };
    private readonly Caption titleLabel = new() { Format = TextStyle.PANEL_TITLE, LocalizesAlignment = true, Height = 76 };
    private readonly Caption instructionLabel = new() { Format = TextStyle.BODY.In(Palette.TEXT_QUIET), LocalizesAlignment = true, Height = 64 };

    /// <summary>
    /// Widgets below the instruction. If there are any, the plate also has a button that confirms the card. Otherwise the card is planned
    /// by the last tap on the map, or with the wheel.
    /// </summary>
    protected virtual Widget[] Details => [];

    public static T Build<T>(Row plates) where T : GenericToolView, new()
    {
        var view = new T();
        Widget[] details = view.Details;
        view.confirmButton.Active = details.Length > 0;
        var texts = new Column
        {
            Across = Align.STRETCH, Padding = new Edges(0, 0, AFTER_TEXTS, 0), Children = [view.titleLabel, view.instructionLabel],
        };
        if (details.Length > 0)
            texts.AddChild(new Row { Spacing = 16, Padding = new Edges(0, 12, 0, 0), Children = details });
        Row plate = plates.AddChild(ToolPlate.Build(view, view.cancelButton, view.image, texts, view.confirmButton));
        plate.Height = details.Length > 0 ? TALLEST : HEIGHT;
        return view;
    }

    public void Initialize(CardType picture, Action cancel, Action confirm)
    {
        image.Type = picture;
        titleLabel.Text = Localization.Say(picture.GetNameKey());
        cancelButton.onClick.SetListener(cancel);
        confirmButton.onClick.SetListener(confirm);
    }

    /// <param name="instruction">As <see cref="Localization.Say"/> returns it; empty for none.</param>
    public void SetInstruction(string instruction) => instructionLabel.ShowUnlessEmpty(instruction);
}
