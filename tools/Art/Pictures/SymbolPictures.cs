using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// The plain symbols of buttons, tabs, tools and lines of text: the shape alone, in white, so that any colour can be laid on it.
/// </summary>
public static class SymbolPictures
{
    private const int SIZE = 128;

    private static readonly Dictionary<string, string> icons = new()
    {
        ["Symbol_Accept"] = "check-mark",
        ["Symbol_Ally"] = "shaking-hands",
        ["Symbol_Anchor"] = "anchor",
        ["Symbol_Attack"] = "crossed-swords",
        ["Symbol_Avatar"] = "viking-head",
        ["Symbol_Back"] = "return-arrow",
        ["Symbol_Bag"] = "swap-bag",
        ["Symbol_Bell"] = "ringing-bell",
        ["Symbol_Block"] = "cancel",
        ["Symbol_Book"] = "open-book",
        ["Symbol_Calendar"] = "calendar",
        ["Symbol_Camera"] = "photo-camera",
        ["Symbol_Card"] = "card-pick",
        ["Symbol_CardRandom"] = "card-random",
        ["Symbol_Cards"] = "card-draw",
        ["Symbol_Chat"] = "chat-bubble",
        ["Symbol_Chest"] = "locked-chest",
        ["Symbol_Clan"] = "vertical-banner",
        ["Symbol_Clock"] = "stopwatch",
        ["Symbol_Close"] = "cancel",
        ["Symbol_Colour"] = "palette",
        ["Symbol_Computer"] = "vintage-robot",
        ["Symbol_Continent"] = "treasure-map",
        ["Symbol_Copy"] = "files",
        ["Symbol_Crown"] = "queen-crown",
        ["Symbol_Defend"] = "checked-shield",
        ["Symbol_Delete"] = "trash-can",
        ["Symbol_Dice"] = "dice-six-faces-five",
        ["Symbol_Edit"] = "quill",
        ["Symbol_Energy"] = "flame",
        ["Symbol_Events"] = "laurels-trophy",
        ["Symbol_Exit"] = "exit-door",
        ["Symbol_Eye"] = "eye-target",
        ["Symbol_Fallen"] = "crowned-skull",
        ["Symbol_Film"] = "film-strip",
        ["Symbol_Flag"] = "flying-flag",
        ["Symbol_Flame"] = "flame",
        ["Symbol_Fog"] = "fog",
        ["Symbol_Friends"] = "three-friends",
        ["Symbol_Gift"] = "present",
        ["Symbol_Globe"] = "globe",
        ["Symbol_Headquarters"] = "barracks",
        ["Symbol_Help"] = "help",
        ["Symbol_Home"] = "campfire",
        ["Symbol_Hourglass"] = "hourglass",
        ["Symbol_Info"] = "info",
        ["Symbol_Key"] = "key",
        ["Symbol_Laurels"] = "laurels",
        ["Symbol_Link"] = "linked-rings",
        ["Symbol_Lock"] = "padlock",
        ["Symbol_Map"] = "treasure-map",
        ["Symbol_Medal"] = "ribbon-medal",
        ["Symbol_Menu"] = "hamburger-menu",
        ["Symbol_Message"] = "envelope",
        ["Symbol_Microphone"] = "microphone",
        ["Symbol_Missions"] = "scroll-unfurled",
        ["Symbol_Moon"] = "night-sleep",
        ["Symbol_Music"] = "musical-notes",
        ["Symbol_Objective"] = "target-arrows",
        ["Symbol_Offline"] = "campfire",
        ["Symbol_Online"] = "earth-africa-europe",
        ["Symbol_Orders"] = "scroll-quill",
        ["Symbol_Pause"] = "pause-button",
        ["Symbol_Phone"] = "smartphone",
        ["Symbol_Pin"] = "position-marker",
        ["Symbol_Play"] = "play-button",
        ["Symbol_Players"] = "three-friends",
        ["Symbol_Private"] = "padlock",
        ["Symbol_Rank"] = "rank-3",
        ["Symbol_Remove"] = "trash-can",
        ["Symbol_Repeat"] = "cycle",
        ["Symbol_Replay"] = "anticlockwise-rotation",
        ["Symbol_Report"] = "hazard-sign",
        ["Symbol_Save"] = "save",
        ["Symbol_Scales"] = "scales",
        ["Symbol_Search"] = "magnifying-glass",
        ["Symbol_Settings"] = "cog",
        ["Symbol_Share"] = "share",
        ["Symbol_Shop"] = "swap-bag",
        ["Symbol_Sliders"] = "settings-knobs",
        ["Symbol_Smile"] = "smitten",
        ["Symbol_Sound"] = "speaker",
        ["Symbol_SoundOff"] = "speaker-off",
        ["Symbol_Spectate"] = "spyglass",
        ["Symbol_Star"] = "round-star",
        ["Symbol_Statistics"] = "histogram",
        ["Symbol_Surrender"] = "flying-flag",
        ["Symbol_Swap"] = "swap-bag",
        ["Symbol_Target"] = "crosshair",
        ["Symbol_Team"] = "team-idea",
        ["Symbol_Territory"] = "position-marker",
        ["Symbol_Thumb"] = "thumb-up",
        ["Symbol_Ticket"] = "ticket",
        ["Symbol_Token"] = "token",
        ["Symbol_Transfer"] = "feathered-wing",
        ["Symbol_Troops"] = "rally-the-troops",
        ["Symbol_Trophy"] = "trophy-cup",
        ["Symbol_Upgrade"] = "upgrade",
        ["Symbol_User"] = "character",
        ["Symbol_Victory"] = "laurel-crown",
        ["Symbol_Warning"] = "hazard-sign",
        ["Symbol_Wheel"] = "cartwheel",

        ["Action_Attack"] = "crossed-swords",
        ["Action_Card"] = "card-pick",
        ["Action_Deploy"] = "rally-the-troops",
        ["Attack_Button"] = "crossed-swords",
        ["Troops_Button"] = "rally-the-troops",

        ["card"] = "card-pick",
        ["clock"] = "stopwatch",
        ["eye"] = "eye-target",
        ["lock"] = "padlock",
        ["users"] = "three-friends",
        ["video"] = "film-strip",

        ["NationEventIcon_AIR_RAID"] = "bombing-run",
        ["NationEventIcon_ARTILLERY"] = "field-gun",
        ["NationEventIcon_BLOCKADE"] = "barrier",
        ["NationEventIcon_BUNKER"] = "military-fort",
        ["NationEventIcon_CHEMICAL_WARFARE"] = "poison-gas",
        ["NationEventIcon_COMMAND_CENTER"] = "barracks",
        ["NationEventIcon_COMMS_HACK"] = "radio-tower",
        ["NationEventIcon_FORCED_ALLIANCE"] = "shaking-hands",
        ["NationEventIcon_GIFT_NATION"] = "treasure-map",
        ["NationEventIcon_INSURGENCE"] = "fist",
        ["NationEventIcon_KAMIKAZE"] = "biplane",
        ["NationEventIcon_KEY"] = "key",
        ["NationEventIcon_KILL_THE_GENERAL"] = "crosshair",
        ["NationEventIcon_MINEFIELD"] = "land-mine",
        ["NationEventIcon_MORALE"] = "trumpet-flag",
        ["NationEventIcon_NUCLEAR"] = "mushroom-cloud",
        ["NationEventIcon_PARATROOPERS"] = "parachute",
        ["NationEventIcon_ROCKETS"] = "missile-launcher",
        ["NationEventIcon_ROCKET_ATTACK"] = "missile-swarm",
        ["NationEventIcon_SABOTAGE"] = "dynamite",
        ["NationEventIcon_SKELETON_ARMY"] = "raise-skeleton",
    };

    // The sets have no plain ones of these that match in weight.
    private static readonly Dictionary<string, string> strokes = new()
    {
        ["Symbol_Cross"] = "M24 24 L104 104 M104 24 L24 104",
        ["Symbol_Down"] = "M20 46 L64 88 L108 46",
        ["Symbol_Left"] = "M82 20 L40 64 L82 108",
        ["Symbol_Minus"] = "M22 64 H106",
        ["Symbol_Plus"] = "M22 64 H106 M64 22 V106",
        ["Symbol_Right"] = "M46 20 L88 64 L46 108",
        ["Symbol_Up"] = "M20 82 L64 40 L108 82",
    };

    public static IEnumerable<Sprite> All() =>
    [
        .. icons.Select(icon => new Sprite(icon.Key, SIZE, SIZE, canvas => Fill(canvas, icon.Value))),
        .. strokes.Select(line => new Sprite(line.Key, SIZE, SIZE, canvas => Stroke(canvas, line.Value))),
    ];

    private static void Fill(SKCanvas canvas, string icon)
    {
        using SKPath shape = IconSets.Shape(icon).Fitted(SKRect.Create(6, 6, SIZE - 12, SIZE - 12));
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(shape, white);
    }

    private static void Stroke(SKCanvas canvas, string line)
    {
        using SKPath path = SKPath.ParseSvgPathData(line)!;
        using var white = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 24, Color = SKColors.White };
        canvas.DrawPath(path, white);
    }
}
