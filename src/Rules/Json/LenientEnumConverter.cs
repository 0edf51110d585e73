/*
 * Reads enum names from JSON and replaces those that can't be read with a fallback, so that one
 * new server value doesn't fail the whole text. CanConvert claims just the types in the table, and
 * ReadJson takes its fallback from the same table. The serializer uses the first converter that
 * accepts a type, so this one must stand before the plain StringEnumConverter, as in
 * RulesJson.CreateSettings. Writing is inherited.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace EmberAndOath.Rules;

/// <summary>
/// Reads the enums that the server extends while older clients are still in use: a name that this client doesn't know becomes a value that
/// stands for it. Every other enum fails on an unknown name.
/// </summary>
public sealed class LenientEnumConverter : StringEnumConverter
{
    /// <summary>
    /// An entry here both claims the type and gives its fallback. ClanRequestType and PingAlertType
    /// have no UNSUPPORTED member, so an ordinary member stands in.
    /// </summary>
    private static readonly Dictionary<Type, object> fallbacks = new()
    {
        [typeof(AchievementType)] = AchievementType.UNSUPPORTED,
        [typeof(AvatarType)] = AvatarType.UNSUPPORTED,
        [typeof(AwardType)] = AwardType.UNSUPPORTED,
        [typeof(CardType)] = CardType.UNSUPPORTED,
        [typeof(ChestType)] = ChestType.UNSUPPORTED,
        [typeof(ClanLanguage)] = ClanLanguage.UNSUPPORTED,
        [typeof(ClanLogType)] = ClanLogType.UNSUPPORTED,
        [typeof(ClanRequestType)] = ClanRequestType.REQUEST,
        [typeof(ColorType)] = ColorType.UNSUPPORTED,
        [typeof(Country)] = Country.UNSUPPORTED,
        [typeof(EmoteType)] = EmoteType.UNSUPPORTED,
        [typeof(FrameType)] = FrameType.UNSUPPORTED,
        [typeof(GameEventType)] = GameEventType.UNSUPPORTED,
        [typeof(MapType)] = MapType.UNSUPPORTED,
        [typeof(MissionType)] = MissionType.UNSUPPORTED,
        [typeof(NewsType)] = NewsType.UNSUPPORTED,
        [typeof(NotificationType)] = NotificationType.UNSUPPORTED,
        [typeof(PenaltyType)] = PenaltyType.UNSUPPORTED,
        [typeof(PingAlertType)] = PingAlertType.TRANSFER,
        [typeof(PresenceState)] = PresenceState.UNSUPPORTED,
        [typeof(QueueType)] = QueueType.UNSUPPORTED,
        [typeof(ReportReason)] = ReportReason.UNSUPPORTED,
        [typeof(RewardReasonType)] = RewardReasonType.UNSUPPORTED,
        [typeof(SkinType)] = SkinType.UNSUPPORTED,
        [typeof(StoreProductType)] = StoreProductType.UNSUPPORTED,
        [typeof(VirtualCurrencyProductType)] = VirtualCurrencyProductType.UNSUPPORTED,
    };

    /// <summary>
    /// A nullable enum is looked up by its underlying type: ChestType? is found as ChestType.
    /// </summary>
    public override bool CanConvert(Type objectType) => fallbacks.ContainsKey(Nullable.GetUnderlyingType(objectType) ?? objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        // Null stays null for a nullable enum; for any other the base throws, and the fallback is
        // returned.
        try
        {
            return base.ReadJson(reader, objectType, existingValue, serializer);
        }
        catch (JsonSerializationException)
        {
            // Moves past the children if the value is an object or array, so that reading goes on
            // after it.
            reader.Skip();
            return fallbacks[Nullable.GetUnderlyingType(objectType) ?? objectType];
        }
    }
}
