/*
 * Divides a row into equal slots and deals a chest's card stacks into them. Prepare must come
 * first, as it empties the pool and works out the left edge and slot width. After that the number
 * of active pool items doubles as the index of the next stack, so ShowNext needs HasMore to be
 * true.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The stacks of cards beside an open chest. They fly to their positions one after the other.</summary>
public sealed class CardStackRow : Widget
{
    private const float DOUBLING_PAUSE = 0.1f, GAP = 70;

    private readonly ObjectPool<CardChestRewardView, KeyValuePair<CardType, int>> pool;
    private KeyValuePair<CardType, int>[] stacks = [];
    private float left, slot;

    public CardStackRow() => pool = new(SceneObject, () => new CardChestRewardView());

    public bool HasMore => currentCardsToShow < stacks.Length;

    public List<CardChestRewardView> Shown => pool.GetActiveItems();

    /// <summary>The left edge and the width of a row with this number of stacks.</summary>
    public static (float Left, float Width) Measure(int count) =>
        count switch { 2 => (-728, 1456), >= 4 => (-987.2f, 2622.2f), _ => (-987.2f, 1974.2f) };

    public void Prepare(Dictionary<CardType, int> cards, bool leavesRoomForOffer)
    {
        pool.Reset();
        stacks = [.. cards];
        (left, float width) = Measure(stacks.Length);
        // Beside an offer, the row gets at most the width for three: five stacks then have slots
        // of about 395 instead of 524. An empty chest divides by 1, not by 0.
        slot = (leavesRoomForOffer ? MathF.Min(width, Measure(3).Width) : width) / Math.Max(1, stacks.Length);
    }

    public void ShowNext() => AddNext().Display(PlaceOfLast);

    public void ShowAll()
    {
        while (HasMore)
            AddNext().DisplayImmediate(PlaceOfLast);
    }

    public void Double(Action then)
    {
        StartRoutine(OneAfterTheOther());

        IEnumerator OneAfterTheOther()
        {
            foreach (CardChestRewardView stack in Shown)
            {
                stack.Double();
                yield return Wait.Seconds(DOUBLING_PAUSE);
            }
            // Runs one pause after the last stack has started, without waiting for its animation
            // to end.
            then();
        }
    }

    private int currentCardsToShow => pool.GetActiveItemCount();

    /// <summary>
    /// Read after the new stack has joined the pool, so the first of three, with slots of 658, is
    /// centred at -987.2 + 329.
    /// </summary>
    private float PlaceOfLast => left + slot * (currentCardsToShow - 0.5f);

    private CardChestRewardView AddNext()
    {
        CardChestRewardView stack = pool.Add(stacks[currentCardsToShow]);
        // A slot of 395 gives 395 / 610, or about 0.65.
        stack.Scale = MathF.Min(1, slot / (CardChestRewardView.WIDTH + GAP));
        return stack;
    }
}
