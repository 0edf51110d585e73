namespace EmberAndOath.Client;

/// <summary>The best three of a leaderboard, on three cloths that hang from a rod. A free place is only an outline.</summary>
public sealed class Podium : Widget
{
    public readonly PodiumPlace[] places = [new(1, 0, 600, 1), new(2, -570, 480, 0.87f), new(3, 570, 480, 0.8f)];

    public Podium()
    {
        Children = [.. places, new Rod { Place = Place.Top(54, 0, -27) }];
        foreach (PodiumPlace place in places)
            AddChild(place.mark);
    }

    public void Clear() => Show<object>([], (_, _) => { });

    public void Show<TEntry>(IReadOnlyList<TEntry> entries, Action<PodiumPlace, TEntry> show)
    {
        foreach ((int rank, PodiumPlace place) in places.Index())
        {
            if (rank < entries.Count)
                show(place, entries[rank]);
            else
                place.Clear();
        }
    }
}
