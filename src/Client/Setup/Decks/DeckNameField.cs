/*
 * Edit shows the field with the stored name, and Store saves the result, whether it comes from a
 * submit or from the end of editing. Both events can follow one edit, so isEditing lets only the
 * first of them through.
 */
namespace EmberAndOath.Client;

/// <summary>A text field over a deck's tab, in which the player changes the deck's name.</summary>
public sealed class DeckNameField : Widget
{
    private const int LONGEST = 16;

    public readonly EditButton editButton = new() { Radius = 40 };
    public readonly TextField field = new() { MaxLength = LONGEST, Place = Place.Fill(), Active = false };

    public Signal OnRenamed = new();

    private readonly int deck;
    private bool isEditing;

    public DeckNameField(int deck)
    {
        this.deck = deck;
        Place = Place.Fill();
        AddChild(editButton);
        AddChild(field);
        field.onSubmit += text => Store("OnSubmit", text);
        field.onEndEdit += text => Store("OnEndEdit", text);
    }

    public void Edit()
    {
        field.Active = true;
        isEditing = true;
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
        // The field is hidden a frame later, and only if Edit hasn't been called again by then, as
        // isEditing is read at that moment. If the widget is inactive, OnDisable has hidden the
        // field already.
        if (IsActiveAndEnabled)
            StartRoutine(Routines.NextFrame(() => field.Active = isEditing));
    }
}
