/*
 * Builds one match for each card or skin to be shown and saves it as a JSON file. WriteAll lists
 * the matches as sides, each with its land, troops and perhaps a card. Its local Write creates a
 * game for three players, empties the map, lays out the sides, arms Spain where asked and writes
 * the file.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Maps;

/// <summary>
/// The matches on the small map in which cards and skins are shown, mostly by the first player. Territories that aren't named are
/// neutral.
/// </summary>
public sealed class Demos(MapData map)
{
    /// <summary>
    /// These must be the territory ids of the map passed in, because Write looks nations up by
    /// them.
    /// </summary>
    private const int SCANDINAVIA = 1, SPAIN = 2, RUSSIA = 3, ITALY = 4, BRITAIN = 5, GERMANY = 6, ARABIA = 14, ALGERIA = 40;
    /// <summary>
    /// Used for each card dealt here and for the artillery and rockets placed on the map.
    /// </summary>
    private const int LEVEL = 3;

    /// <summary>
    /// One player is made for each colour, in this order, so blue is the first player.
    /// </summary>
    private static readonly ColorType[] COLORS = [ColorType.BLUE, ColorType.RED, ColorType.YELLOW];

    /// <summary>A player's territories, with their troops.</summary>
    private sealed record Side(params (int Territory, int Troops)[] Land)
    {
        /// <summary>
        /// Null deals no card, as in "skin".
        /// </summary>
        public CardType? Card { get; init; }
        public int CardId { get; init; } = 1;
    }

    public void WriteAll(string folder)
    {
        // One generator serves the matches in turn, so a match added in the middle can change the
        // files after it too.
        RulesHost.Random = new Random(1);   // the same files every time
        // These sides are used for several matches. "with" makes a copy, so a card given to one
        // match doesn't show up in the next.
        Side raided = new((SPAIN, 9), (BRITAIN, 4), (ALGERIA, 3)), held = new((GERMANY, 9), (ITALY, 4), (SCANDINAVIA, 3));
        Write("air_strike", held with { Card = CardType.AIR_RAID }, raided);
        Write("nuclear", held with { Card = CardType.NUCLEAR_BOMB }, new((SPAIN, 14), (BRITAIN, 8), (ALGERIA, 7)));
        Write("chemical_warfare", held with { Card = CardType.CHEMICAL_WARFARE }, new((SPAIN, 10), (BRITAIN, 6), (ALGERIA, 6)));
        Write("insurgence", held with { Card = CardType.INSURGENCE }, new((SPAIN, 4), (BRITAIN, 4), (ALGERIA, 3)));
        // The first player loses his own general here: it is his attack that is called off afterwards.
        Write("sniper", raided with { Card = CardType.KILL_THE_GENERAL }, held);
        Write("paratroopers", new((RUSSIA, 6), (ARABIA, 4)) { Card = CardType.PARATROOPERS }, new((SPAIN, 2), (GERMANY, 9), (ITALY, 5)));
        Write("undead", new((RUSSIA, 2), (ARABIA, 3)) { Card = CardType.SKELETON_ARMY }, new((ALGERIA, 1), (GERMANY, 5), (ITALY, 6)));
        Write("reinforcements", new((SPAIN, 3), (BRITAIN, 2)) { Card = CardType.REINFORCEMENTS }, new((GERMANY, 7), (ITALY, 5)));
        Write("kamikaze", new((SPAIN, 8), (BRITAIN, 3)) { Card = CardType.KAMIKAZE }, new((GERMANY, 11), (ITALY, 4)));
        Write("air_transport", new((SPAIN, 9), (BRITAIN, 3), (RUSSIA, 2)) { Card = CardType.AIR_TRANSPORT }, new((GERMANY, 8), (ITALY, 6)));
        // One strong territory faces five with a single troop each.
        Write("blitzkrieg", new((GERMANY, 16)) { Card = CardType.BLITZKRIEG },
            new((SCANDINAVIA, 1), (SPAIN, 1), (RUSSIA, 1), (ITALY, 1), (BRITAIN, 1)));
        Write("skin", new((GERMANY, 18), (SCANDINAVIA, 5)), new((SPAIN, 1), (RUSSIA, 1), (ITALY, 2), (BRITAIN, 1)));
        // The second player uses the card on troops of the first one.
        Write("comms_hack", new((SPAIN, 9), (BRITAIN, 3)), new((GERMANY, 3), (ITALY, 5)) { Card = CardType.COMMS_HACK });

        // The second player is put out of the way in Russia, so that the attacker is the third
        // one.
        Side attacked = new((SPAIN, 5), (BRITAIN, 3)), away = new((RUSSIA, 3)), attacking = new((GERMANY, 9), (ITALY, 4));
        Write("blockade", attacked with { Card = CardType.BLOCKADE }, away, attacking);
        Write("minefield", attacked with { Card = CardType.MINEFIELD }, away, attacking);
        // Two cards are in play here, so the attacker's gets id 2 beside the bunker's default 1.
        Write("bunker", attacked with { Card = CardType.BUNKER }, away, attacking with { Card = CardType.AIR_RAID, CardId = 2 });

        // The card alone isn't enough for this picture: arm also puts the loaded artillery on
        // Spain, which the first player holds.
        Write("artillery", attacked with { Card = CardType.ARTILLERY }, attacking,
            arm: spain =>
            {
                spain.ArtilleryAmmo = 6;
                spain.ArtilleryLevel = LEVEL;
            });
        Write("rockets", attacked with { Card = CardType.ROCKETS }, new((RUSSIA, 9), (GERMANY, 4)),
            arm: spain => spain.Rockets = new Rockets { ammo = Card.ROCKETS_AMMO, level = LEVEL });

        // The sides go to the players in the order of their user ids.
        void Write(string name, Side first, Side second, Side? third = null, Action<Nation>? arm = null)
        {
            Game game = Game.Create(map, Settings());
            // Undoes the owners and troops from the game's creation, so that land no side names
            // ends up neutral with two troops.
            game.Map.Nations.ForEach(nation =>
            {
                nation.Owner = null;
                nation.Troops = 2;
            });
            Side[] sides = third is null ? [first, second] : [first, second, third];
            // Zip stops at the shorter list: with two sides, the third player is left without
            // land, energy or a card from here.
            foreach ((Player player, Side side) in game.Players.OrderBy(player => player.UserId).Zip(sides))
            {
                player.Energy = Player.MAX_ENERGY;
                foreach ((int territory, int troops) in side.Land)
                {
                    game.Map.GetNationWithId(territory).Owner = player;
                    game.Map.GetNationWithId(territory).Troops = troops;
                }
                // Without a cooldown, and with the full energy from above, the card doesn't have
                // to be waited for.
                if (side.Card is { } card)
                    player.Cards.Add(new Card(side.CardId, card, LEVEL) { Cooldown = 0 });
            }

            // Spain is passed whoever owns it, so a side that is to be armed has to hold it.
            arm?.Invoke(game.Map.GetNationWithId(SPAIN));
            // "skin" becomes map_preview_skin.json. An existing file is overwritten, but the
            // folder must exist.
            File.WriteAllText(Path.Combine(folder, $"map_preview_{name}.json"), game.Write() + "\n");
        }
    }

    /// <summary>
    /// Gives user ids 1 to 3 and teams 0 to 2, so each player stands alone, and just the first is
    /// human. The card lists stay empty because Write deals the cards itself.
    /// </summary>
    private static GameSettings Settings() => new()
    {
        gameName = "Preview", initialTroopCountPerNation = 2,
        slotInfos =
        [
            .. COLORS.Select((color, i) => new SlotInfo
            {
                slotState = i == 0 ? SlotState.HUMAN : SlotState.CPU, userId = i + 1, teamId = i, colorType = color, skinType = SkinType.DEFAULT,
                cards = [], cardLevels = [],
            }),
        ],
    };
}
