/*
 * Checks the values and collections that tell listeners about their changes. Handlers write what
 * they hear into a list, and the tests compare it with the expected calls, so a missing, extra or
 * misplaced call fails. One test reads JSON into a record a second time, which is how observables
 * get new values while their listeners stay attached.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Client.Tests;

public sealed class ObservableTests
{
    private readonly List<string> heard = [];

    [Fact]
    public void Only_a_real_change_is_told()
    {
        var level = new ObservableInt(5);
        // The handler gets the new value first and the old one second, and Value has already
        // changed when it runs.
        level.OnValueChanged += (now, before) => heard.Add($"{before} > {now} = {level.Value}");
        level.Value = 5;
        level.Value = 7;
        Assert.Equal(["5 > 7 = 7"], heard);

        heard.Clear();
        var alias = new ObservableString();
        alias.OnValueChanged += (now, before) => heard.Add($"{before ?? "none"} > {now ?? "none"}");
        foreach (string? name in (string?[])[null, "Anna", "Anna", null])
            alias.Value = name;
        // The first assignment to a fresh string is told even when null replaces null; the second
        // "Anna" is not.
        Assert.Equal(["none > none", "none > Anna", "Anna > none"], heard);

        var luck = new ObservableFloat(float.NaN);
        luck.OnValueChanged += (_, _) => Assert.Fail("Nothing changed");
        // NaN is unequal to itself under ==, so the comparison must go by Equals or this would
        // count as a change.
        luck.Value = float.NaN;
    }

    [Fact]
    public void A_record_read_again_keeps_its_observables_and_tells_what_is_different()
    {
        var purse = JsonConvert.DeserializeObject<Purse>("""{ "coins": 120, "color": "RED", "owner": "Anna", "gifts": [1, 2, 3] }""", RulesJson.CreateSettings())!;
        ObservableInt coins = purse.coins;
        purse.coins.OnValueChanged += (now, before) => heard.Add($"coins {before} > {now}");
        purse.color.OnValueChanged += (now, _) => heard.Add($"color {now}");
        purse.gifts.OnCollectionChanged += what => heard.Add($"gifts {what} {purse.gifts.Count}");
        purse.names.OnCollectionChanged += (what, key) => heard.Add($"name {what} {key}");
        purse.seen.OnCollectionChanged += (what, _) => heard.Add($"seen {what}");
        purse.seen.Add(9);
        // Forgets the call for the 9 added above, so the list holds just what the second reading
        // tells.
        heard.Clear();

        JsonConvert.PopulateObject("""{ "coins": 150, "color": "RED", "owner": null, "gifts": [4, 5], "names": { "a": 1 }, "seen": [1] }""", purse, RulesJson.CreateSettings());

        // The list is replaced, not extended, and tells it once, when both items are in. The
        // unchanged color is silent, and so is the set, although its content went from 9 to 1.
        Assert.Equal(["coins 120 > 150", "gifts Updated 2", "name Updated a"], heard);
        // A new object here would lose the handlers attached to the old one.
        Assert.Same(coins, purse.coins);
        Assert.Equal([1], purse.seen);
        Assert.Equal("""{"coins":150,"color":"RED","owner":null,"gifts":[4,5],"names":{"a":1},"seen":[1]}""", RulesJson.Write(purse));
        Assert.ThrowsAny<JsonException>(() => JsonConvert.PopulateObject("""{ "coins": null }""", purse, RulesJson.CreateSettings()));
    }

    [Fact]
    public void A_collection_tells_what_came_and_went_and_nothing_when_that_failed()
    {
        var gifts = new ObservableList<int>();
        gifts.OnCollectionChanged += what => heard.Add(what.ToString());
        gifts.Add(1);
        gifts.Insert(0, 2);
        Assert.False(gifts.Remove(3));
        // Two items are in the list, so index 2 is out of range; the exception must come before
        // any call to the handler.
        Assert.Throws<ArgumentOutOfRangeException>(() => gifts.RemoveAt(2));
        gifts.RemoveAt(1);
        Assert.Equal(["Add", "Add", "Remove"], heard);

        heard.Clear();
        var names = new ObservableDictionary<string, int>();
        names.OnCollectionChanged += (what, key) => heard.Add($"{what} {key}");
        names.Add("a", 1);
        Assert.Throws<ArgumentException>(() => names.Add("a", 2));
        names.Remove("b");
        Assert.Equal(["Add a"], heard);
    }

    /// <summary>
    /// The fields start with instances so that handlers can be attached even to members that the
    /// JSON lacks.
    /// </summary>
    private sealed class Purse
    {
        public ObservableInt coins = new();
        public ObservableColorType color = new();
        public ObservableString owner = new();
        public ObservableList<int> gifts = [];
        public ObservableDictionary<string, int> names = [];
        public ObservableHashSet<int> seen = [];
    }
}
