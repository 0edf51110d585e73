/*
 * Shows the deck as a fixed number of slots above the emotes that can be added.
 */
namespace EmberAndOath.Client;

public sealed class EmotePickerView : View
{
    public ObjectPool<EmoteDeckItem, EmoteDeckItemData> slots = null!;
    public PooledList<EmotePickerItem, EmoteType> emotes = null!;
    public Signal<EmoteType> OnRemove = new();

    public void Show(List<EmoteType> deck, List<EmoteType> selectable)
    {
        // Slots beyond the end of the deck get the enum's default value.
        slots.Set(Enumerable.Range(0, Constants.VIP_EMOTES_SLOTS).Select(index => new EmoteDeckItemData(deck.ElementAtOrDefault(index), index)));
        emotes.Show(selectable);
    }
}
