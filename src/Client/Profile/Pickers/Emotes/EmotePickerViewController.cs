namespace EmberAndOath.Client;

/// <summary>The player chooses the emotes that he can use in a match. They are saved when the picker closes.</summary>
public sealed class EmotePickerViewController() : PickerViewController<EmotePickerView>(EmotePickerLayout.Build)
{
    private List<EmoteType> deck = [];
    private List<EmoteType>? offeredEmotes;
    private bool isEditing;

    /// <param name="selectableEmotes">Null for all emotes.</param>
    public void Show(IEnumerable<EmoteType>? selectableEmotes, UIViewController parent)
    {
        deck = [.. User.userEmote.emoteDeck];   // a copy, because the record is changed only after the server has saved the emotes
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

    // The request belongs to the presenter, because this screen has closed.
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
        // Without this limit, a player whose VIP subscription was renewed could exceed it: his slots may still be full from before.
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
