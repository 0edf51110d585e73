using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client;

/// <summary>Says in one sentence what an action does, as far as the viewer may know it.</summary>
public sealed class ActionSentences(Game game, Func<int, string> getNationName)
{
    /// <summary>For the list of the player's own planned actions.</summary>
    public string WritePlanned(PlayerAction action) => Localization.Prepare(
        action is BunkerAction bunker ? Say(ACTION_LIST_SET_BUNKER, Territory(bunker.targetNationId)) : Describe(action));

    /// <summary>For the list of all actions while a round is played. A move has the number of troops that really march.</summary>
    public string WritePlayed(PlayerAction action) => Localization.Prepare(
        IsPlaceSecret(game, action) ? Say(ACTION_LIST_USE_CARD, Card(action))
        : action is AttackOrTransferAction move ? DescribeMove(move, CountMarching(move))
        : Describe(action));

    /// <summary>Whether the text must not name the territory: opponents don't know where a minefield lies.</summary>
    public static bool IsPlaceSecret(Game game, PlayerAction action) =>
        action is MinefieldAction && !game.HasTeamPov(action.GetActionOrigin(game)?.TeamId ?? 0);

    private string Describe(PlayerAction action) => action switch
    {
        TerritoryCardAction on => Say(ACTION_LIST_USE_CARD_ON, Card(on), Territory(on.targetNationId)),
        GiftNationAction gift => Say(ACTION_LIST_USE_CARD_ON, Card(CardType.TRANSFER_TERRITORY), Territory(gift.targetNationId)),
        PlayerCardAction on => Say(ACTION_LIST_USE_CARD_ON, Card(on), Localization.WrapInLtr(on.GetTarget(game)?.PlainName ?? "")),
        RouteCardAction route =>
            Say(ACTION_LIST_USE_CARD_FROM_TO_TERRITORY, Card(route), Territory(route.fromNationId), Territory(route.toNationId)),
        CardAction card => Say(ACTION_LIST_USE_CARD, Card(card)),
        PlaceTroopAction place => Say(ACTION_LIST_DEPLOY_TROOPS, place.troops, Territory(place.targetNationId)),
        PlaceMilitiaTroopAction place => Say(ACTION_LIST_DEPLOY_DEFENSIVE_TROOPS, place.troops, Territory(place.targetNationId)),
        AttackOrTransferAction move => DescribeMove(move, move.troops),
        SelectNationAction select => Say(SELECT_TERRITORY_X, Territory(select.nationId)),
        SetCommandCenterAction set => Say(ACTION_LIST_SET_COMMAND_CENTER, Territory(set.nationId)),
        ArtilleryAttackAction fire => Say(ACTION_LIST_ARTILLERY_ATTACK, Territory(fire.nationId)),
        RocketAttackAction rocket => Say(ACTION_LIST_ROCKET_ATTACK_ON, Territory(rocket.targetId)),
        _ => "",
    };

    // Once the troops march, they are missing in their territory, so the outcome tells how many they were.
    private int CountMarching(AttackOrTransferAction move)
    {
        if (move.AttackOutcome is { } attack)
            return attack.attackingTroops;
        if (move.TransferOutcome is { } transfer)
            return transfer.transferringTroops;

        bool canMarch = move.GetFromNation(game) is { Troops: > 1 } from && from.OwnerId == move.UserId;
        return canMarch ? move.GetClampedTroops(game) : move.troops;
    }

    private string DescribeMove(AttackOrTransferAction move, int troops) =>
        Say(ACTION_LIST_MOVE_TROOPS, troops, Territory(move.fromNationId), Territory(move.toNationId));

    private static string Say(LocKey sentence, params object[] values) =>
        Localization.Fill(sentence, [.. values.Select(value => Formats.Write($"<color=#f5ff8d><size=120%>{value}</size></color>"))]);

    private static string Card(CardType type) => Localization.LocalizeKey(type.GetNameKey());

    // The card may have left its owner's hand by now. Then the action tells its type.
    private string Card(PlayerAction action) => Card((action as CardAction)?.GetCard(game)?.Type ?? action.Type.GetCardType());

    private string Territory(int id) => getNationName(id);
}
