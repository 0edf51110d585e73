/*
 * Lists ways in which cards and other actions can play out, each with a name, a moment and a
 * function that builds the action. Nothing is run here: Plan receives a CardTable, may change its
 * match, for example by dealing a card or arming a territory, and returns the action for the
 * caller to run. CardSamples turns ALL into pictures and picks single entries through Named, with
 * a new table for each plan.
 */
using static EmberAndOath.Client.CardTable;
using static EmberAndOath.Rules.CardType;

namespace EmberAndOath.Client;

/// <summary>One way in which a card can play out, for pictures and tests.</summary>
/// <param name="BestMoment">The moment for a picture, in seconds after the start.</param>
/// <param name="Plan">Prepares the match and creates the action.</param>
public sealed record CardShow(string Name, double BestMoment, Func<CardTable, PlayerAction> Plan)
{
    /// <summary>
    /// Entries made with Of bear the name of their card; the others are named by hand, so that a
    /// card can have variants, such as FlakMisses beside FLAK_TOWER. Names should be unique, as
    /// Named stops at the first match. Helpers such as Arm and Fortify return the id that they were
    /// given, so a territory can be prepared right inside the arguments of an action. CardSamples
    /// draws one second after building: a moment of 3.4 is stepped 2.4 seconds ahead, and one of
    /// 0.7 starts 0.3 seconds late.
    /// </summary>
    public static readonly IReadOnlyList<CardShow> ALL =
    [
        Of(AIR_RAID, 1.85, (table, card) => new AirRaidAction(table.Game, ANNA, RUSSIA, card)),
        Of(NUCLEAR_BOMB, 3.4, (table, card) => new NuclearAction(table.Game, ANNA, RUSSIA, card)),
        Of(CHEMICAL_WARFARE, 2.2, (_, card) => new ChemicalWarfareAction(ANNA, RUSSIA, card)),
        Of(PARATROOPERS, 2.1, (table, card) => new ParatroopersAction(table.Game, ANNA, ALGERIA, card)),
        Of(KAMIKAZE, 0.7, (table, card) => new KamikazeAction(table.Game, ANNA, GERMANY, RUSSIA, card)),
        Of(ARTILLERY, 0.7, (table, card) => new ArtilleryAction(table.Game, ANNA, GERMANY, card)),
        Of(ROCKETS, 0.7, (table, card) => new RocketsAction(table.Game, ANNA, GERMANY, card)),
        Of(BUNKER, 0.7, (table, card) => new BunkerAction(table.Game, ANNA, GERMANY, card)),
        Of(BLOCKADE, 1.9, (_, card) => new BlockadeAction(ANNA, GERMANY, card)),
        Of(MINEFIELD, 1.9, (_, card) => new MinefieldAction(ANNA, GERMANY, card)),
        Of(INSURGENCE, 1.9, (_, card) => new InsurgenceAction(ANNA, ALGERIA, card)),
        Of(KILL_THE_GENERAL, 1.75, (_, card) => new KillTheGeneralAction(ANNA, RUSSIA, card)),
        Of(REINFORCEMENTS, 1.9, (_, card) => new ReinforcementsAction(ANNA, GERMANY, card)),
        Of(MEDIC, 1.9, (_, card) => new MedicAction(ANNA, GERMANY, card)),
        Of(AIR_TRANSPORT, 1.4, (_, card) => new AirTransportAction(ANNA, GERMANY, BRAZIL, 6, card)),
        Of(COMMS_HACK, 1, (_, card) => new CommsHackAction(ANNA, RUSSIA, ARABIA, card)),
        Of(SKELETON_ARMY, 2.9, (_, card) => new SkeletonArmyAction(ANNA, [GERMANY, BRAZIL, ALGERIA], card)),
        Of(BLITZKRIEG, 1, (_, card) => new BlitzkriegAction(ANNA, card)),
        Of(DEFENSE_BONUS, 1, (_, card) => new MilitiaSupportAction(ANNA, card)),
        Of(ATTACK_BONUS, 1, (_, card) => new MoraleBoostAction(ANNA, card)),
        Of(POWERPLANT, 1, (_, card) => new PowerplantAction(ANNA, card)),
        Of(WAR_PRODUCTION, 1, (_, card) => new WarProductionAction(ANNA, card)),
        Of(FORCED_ALIANCE, 1, (_, card) => new ForcedAllianceAction(ANNA, BEN, card)),
        Of(SABOTAGE, 1.5, (_, card) => new SabotageAction(ANNA, BEN, card)),
        Of(STEAL_CARD, 1, (table, card) => new StealCardAction(ANNA, BEN, card, table.Deal(BEN, AIR_RAID))),
        new(nameof(TRANSFER_TERRITORY), 1, table => new GiftNationAction(ANNA, GERMANY, table.Ally(CARL))),
        new(nameof(FLAK_TOWER), 1.1, table => table.RaidThroughFlak(luck: 0)),
        new("FlakMisses", 1.1, table => table.RaidThroughFlak(luck: 1)),
        new("RaidOnBunker", 2, table => new AirRaidAction(table.Game, ANNA, table.Fortify(RUSSIA), table.Deal(ANNA, AIR_RAID))),
        new("Bombardment", 2, table => new ArtilleryAttackAction(table.Game, ANNA, table.Arm(GERMANY))),
        new("RocketShot", 1.4, table => new RocketAttackAction(table.Game, ANNA, table.Arm(GERMANY), ALGERIA)),
        new("RocketOnBunker", 2.1, table => new RocketAttackAction(table.Game, ANNA, table.Arm(GERMANY), table.Fortify(RUSSIA))),
        new("Headquarters", 0.7, _ => new SetCommandCenterAction(ANNA, GERMANY)),
        new("Attack", 1.2, table => new AttackOrTransferAction(table.Game, ANNA, GERMANY, RUSSIA, 11)),
    ];

    /// <summary>
    /// Compares the whole name including its case, and throws if there is no such entry.
    /// </summary>
    public static CardShow Named(string name) => ALL.First(show => show.Name == name);

    /// <summary>
    /// Deals the card to Anna when Plan is called, not when the list is built, and passes on its
    /// id. Each call therefore adds another card to the table's match.
    /// </summary>
    private static CardShow Of(CardType card, double bestMoment, Func<CardTable, int, PlayerAction> plan) =>
        new(card.ToString(), bestMoment, table => plan(table, table.Deal(ANNA, card)));
}
