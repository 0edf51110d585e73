using SkiaSharp;

namespace EmberAndOath.Client;

public static class ClanExtensions
{
    private const int SHIELDS_OF_A_COLOR = 5;

    // One for each group of SHIELDS_OF_A_COLOR shields, in the order of their numbers.
    private static readonly (StageTone Cloth, SKColor Wash)[] TINCTURES =
    [
        (StageTone.WAX, Palette.Rgb(0xB0402F)), (StageTone.BLUE, Palette.Rgb(0x35619F)), (StageTone.TEAL, Palette.Rgb(0x2F7F5C)),
        (StageTone.OCHRE, Palette.Rgb(0x55545B)), (StageTone.PLUM, Palette.Rgb(0x74419A)),
    ];

    private static int MostMembers => InformationController.Instance.GameData.clanMaxMembersV2;

    /// <summary>The colours that match a shield: for the clan's banner, and for its row in a list.</summary>
    public static (StageTone Cloth, SKColor Wash) TinctureOf(int shieldColor) =>
        TINCTURES[Math.Clamp((shieldColor - 1) / SHIELDS_OF_A_COLOR, 0, TINCTURES.Length - 1)];

    extension(Clan clan)
    {
        public bool IsFull => clan.memberCount >= MostMembers;

        /// <summary>The members and the most that the clan can have, such as "12 / 30".</summary>
        public string Seats => Formats.Write($"{clan.memberCount} / {MostMembers}");
    }
}
