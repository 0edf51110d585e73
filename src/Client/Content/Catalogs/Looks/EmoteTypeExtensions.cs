using static EmberAndOath.Rules.EmoteType;

namespace EmberAndOath.Client;

/// <summary>What players can send each other in a match: faces, animated faces for VIPs, and four phrases.</summary>
public static class EmoteTypeExtensions
{
    /// <summary>The names of the faces. The animated ones have the same order.</summary>
    private static readonly string[] FACES = ["Cool", "Kiss", "Sleepy", "ExplodingHead", "Crying", "Rage", "Skull", "Poo", "ThumbsUp"];

    private static readonly Dictionary<EmoteType, LocKey> PHRASES = new()
    {
        [TEXT_STOP_ATTACKING_ME] = LocKey.PHRASE_LUCKY,   // the emote's name comes from an earlier phrase
        [TEXT_HURRY_UP] = LocKey.PHRASE_HURRY_UP,
        [TEXT_WELL_PLAYED] = LocKey.PHRASE_WELL_PLAYED,
        [TEXT_THANKS] = LocKey.PHRASE_THANKS,
    };

    extension(EmoteType type)
    {
        public bool IsIcon() => type is >= ICON_SMILE and <= ICON_THUMBS_UP || type.IsVip();

        public bool IsText() => PHRASES.ContainsKey(type);

        public bool IsVip() => type is >= ICON_SMILE_VIP and <= ICON_THUMBS_UP_VIP;

        public bool IsAnimated() => type.IsVip();

        public Sprite? GetSprite() => Artwork.Picture(type.IsVip() ? $"Emoji_{FACES[type - ICON_SMILE_VIP]}_Vip"
            : type.IsIcon() ? $"Emoji_{FACES[type - ICON_SMILE]}"
            : throw new ArgumentOutOfRangeException(nameof(type), type, null));

        public LocKey GetLocKey() =>
            PHRASES.TryGetValue(type, out LocKey phrase) ? phrase : throw new ArgumentOutOfRangeException(nameof(type), type, null);

        /// <summary>Emotes aren't sold: all players have the plain ones, and VIPs the animated ones.</summary>
        public bool IsPurchasableWithVirtualCurrency() => false;

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyProductType.NONE;
    }
}
