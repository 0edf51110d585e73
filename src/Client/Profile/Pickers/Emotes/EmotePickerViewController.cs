namespace EmberAndOath.Client;

/// <summary>Edits the emotes that the player takes into a match, and saves them when it closes.</summary>
public sealed class EmotePickerViewController() : PickerViewController<EmotePickerView>(EmotePickerLayout.Build)
{
    private List<EmoteType> deck = [];
    private List<EmoteType>? offeredEmotes;
    private bool isEditing;

    /// <param name="selectableEmotes">None for all faces.</param>
    public void Show(IEnumerable<EmoteType>? selectableEmotes, UIViewController parent)
    {
        deck = [.. User.userEmote.emoteDeck];   // a copy: the record changes only once the server has agreed
        isEditing = true;
        EventsManager.Instance.OnViewControllerOpened.Invoke(this);
        offeredEmotes = selectableEmotes?.ToList();
        parent.Present(this);
        ShowRecords();
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        if (isEditing)
            Save([.. deck]);
        isEditing = false;
    }

    protected override void ShowRecords() => view.Show(deck, [.. (offeredEmotes ?? Wardrobe.EMOTES.GetSelectable()).Except(deck)]);

    protected override void Connect()
    {
        view.OnRemove += Remove;
        view.emotes.OnNewItem += item =>
        {
            item.OnSelect += SelectEmote;
            item.OnBecomeVip += () => OfferVip();
        };
    }

    // For the screen below, since this one has closed.
    private void Save(List<EmoteType> deck) => ServerCall.Start(Presenter!, call => UserModule.ChangeEmoteDeck(deck, result =>
    {
        if (call.Succeeded(result))
            InformationController.SignedInUser?.userEmote.emoteDeck = deck;
    }));

    private void SelectEmote(EmoteType emote)
    {
        if (deck.Count < (IsVip ? Constants.VIP_EMOTES_SLOTS : Constants.FREE_EMOTES_SLOTS))
            Obtain(Wardrobe.EMOTES, emote, () => Add(emote));
        else if (!IsVip)
            OfferVip(() => Add(emote));
    }

    private void Add(EmoteType emote)
    {
        // Somebody who was VIP before may have filled every place then.
        if (!deck.Contains(emote) && deck.Count < Constants.VIP_EMOTES_SLOTS)
            deck.Add(emote);
        ShowRecords();
    }

    private void Remove(EmoteType emote)
    {
        if (deck.Remove(emote))
            ShowRecords();
    }
}
