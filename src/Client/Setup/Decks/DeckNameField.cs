namespace EmberAndOath.Client;

/// <summary>Lies over a deck's tab while the player types its name.</summary>
public sealed class DeckNameField : Widget
{
    private const int LONGEST = 16;

    public readonly Quill quill = new() { Radius = 40 };
    public readonly TextField field = new() { MaxLength = LONGEST, Place = Place.Fill(), Active = false };

    public Signal OnRenamed = new();

    private readonly int deck;
    private bool isEditing;

    public DeckNameField(int deck)
    {
        this.deck = deck;
        Place = Place.Fill();
        AddChild(quill);
        AddChild(field);
        field.onSubmit += text => Store("OnSubmit", text);
        field.onEndEdit += text => Store("OnEndEdit", text);
    }

    public void Edit()
    {
        isEditing = field.Active = true;
        field.SetSilently(DeckUtils.GetBattleDeckName(deck));
        Pointers.Focus(field);
        field.SelectAll();
    }

    protected override void OnDisable() => field.Active = false;

    private void Store(string how, string text)
    {
        if (!isEditing)
            return;

        isEditing = false;
        Log.Info($"{how} {deck} {text}");
        DeckUtils.SetBattleDeckName(deck, text);
        OnRenamed.Invoke();
        if (IsActiveAndEnabled)
            StartRoutine(Routines.NextFrame(() => field.Active = isEditing));
    }
}
