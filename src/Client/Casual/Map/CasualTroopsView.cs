using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Draws the troops on their way as helmets in their players' colours, and a flash where two of them kill each other.</summary>
public sealed class CasualTroopsView : Component
{
    private const float HELMET = 27, FLASH = 38, FLASH_SECONDS = 0.3f;

    // Lighter than the player's own territories, so that the helmets are visible on them.
    private static readonly Cache<ColorType, SKColor> COLORS = new(8, color => color.GetChipColor().Mix(SKColors.White, 0.5f));

    public required CasualGame game;

    private readonly CrowdRenderer helmets = new(Artwork.MapPiece("Troop_Helmet")) { SortingOrder = MapOrder.FIGURES };
    private readonly CrowdRenderer flashes = new(Artwork.MapPiece("Blast_Inner")) { SortingOrder = MapOrder.FIGURES + 1 };
    private readonly Queue<(Vector3 Place, float Time)> clashes = [];

    /// <summary>Draws the troops at their present positions, which lie between two steps of the game.</summary>
    /// <param name="sinceStep">The time since the last step, in seconds.</param>
    public void Render(float sinceStep)
    {
        helmets.Clear();
        foreach (CasualTroop troop in game.Troops)
        {
            if (!troop.Dead)
                helmets.Add(troop.PositionAfter(sinceStep), HELMET, COLORS[troop.Owner.ColorType]);
        }
    }

    protected override void Awake()
    {
        SceneObject.Add(helmets);
        SceneObject.Add(flashes);
        game.OnClash += place => clashes.Enqueue((place, GameTime.Now));
    }

    protected override void Update()
    {
        while (clashes.TryPeek(out (Vector3 Place, float Time) oldest) && GameTime.Now - oldest.Time >= FLASH_SECONDS)
            clashes.Dequeue();

        flashes.Clear();
        foreach ((Vector3 place, float time) in clashes)
        {
            float age = (GameTime.Now - time) / FLASH_SECONDS;
            flashes.Add(place, FLASH * Motion.ThereAndBack.Evaluate(age), Palette.EMBER.Light.Mix(Palette.EMBER.Base, age));
        }
    }
}
