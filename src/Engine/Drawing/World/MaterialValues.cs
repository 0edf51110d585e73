using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// What a look can be told. Each value that isn't set here is taken from the <see cref="Fallback"/>: a renderer's from its
/// material, a material's from the defaults. Which of them a look heeds stands with <see cref="Looks"/>.
/// </summary>
public sealed class MaterialValues
{
    private static readonly MaterialValues DEFAULTS = new(null)
    {
        Color = new SKColorF(1, 1, 1), Texture = null, Tiling = 1, Offset = default, NextTexture = null, NextTiling = 1,
        Light = 1, Glow = 0, Fade = 1, FillTime = 0, ConquestStart = new Vector2(0.5f), TerrainTexture = null, TerrainStrength = 0,
    };

    private MaterialValues? fallback;
    private Value set;
    private int version;
    private SKColorF color;
    private SKImage? texture, nextTexture, terrainTexture;
    private float tiling, nextTiling, light, glow, fade, fillTime, terrainStrength;
    private Vector2 offset, conquestStart;

    public MaterialValues() : this(DEFAULTS) { }

    internal MaterialValues(MaterialValues? fallback) => this.fallback = fallback;

    [Flags]
    private enum Value
    {
        NONE = 0, COLOR = 1, TEXTURE = 2, TILING = 4, OFFSET = 8, NEXT_TEXTURE = 16, NEXT_TILING = 32, LIGHT = 64, GLOW = 128,
        FADE = 256, FILL_TIME = 512, CONQUEST_START = 1024, TERRAIN_TEXTURE = 2048, TERRAIN_STRENGTH = 4096,
    }

    /// <summary>Multiplied with the texture's colours; without a texture, the colour itself.</summary>
    public SKColorF Color { get => For(Value.COLOR).color; set => Set(Value.COLOR, ref color, value); }

    public SKImage? Texture { get => For(Value.TEXTURE).texture; set => Set(Value.TEXTURE, ref texture, value); }

    /// <summary>How often the texture repeats along one unit of the texture coordinates.</summary>
    public float Tiling { get => For(Value.TILING).tiling; set => Set(Value.TILING, ref tiling, value); }

    /// <summary>Added to the texture coordinates, in lengths of the texture: while it falls, the texture runs along them.</summary>
    public Vector2 Offset { get => For(Value.OFFSET).offset; set => Set(Value.OFFSET, ref offset, value); }

    /// <summary>The new owner's texture in <see cref="Looks.CONQUEST"/>; the pattern in <see cref="Looks.TEXTURED_CHIP"/>.</summary>
    public SKImage? NextTexture { get => For(Value.NEXT_TEXTURE).nextTexture; set => Set(Value.NEXT_TEXTURE, ref nextTexture, value); }

    public float NextTiling { get => For(Value.NEXT_TILING).nextTiling; set => Set(Value.NEXT_TILING, ref nextTiling, value); }

    /// <summary>1 shows the colours as they are, less makes them darker, and more brighter.</summary>
    public float Light { get => For(Value.LIGHT).light; set => Set(Value.LIGHT, ref light, value); }

    /// <summary>How far the colours are on their way to white, 0 to 1.</summary>
    public float Glow { get => For(Value.GLOW).glow; set => Set(Value.GLOW, ref glow, value); }

    /// <summary>The strength of a look's effect, 0 to 1; more counts as 1.</summary>
    public float Fade { get => For(Value.FADE).fade; set => Set(Value.FADE, ref fade, value); }

    /// <summary>How far a front has spread, 0 to 1.</summary>
    public float FillTime { get => For(Value.FILL_TIME).fillTime; set => Set(Value.FILL_TIME, ref fillTime, value); }

    /// <summary>Where a front begins, in the second texture coordinates.</summary>
    public Vector2 ConquestStart
    {
        get => For(Value.CONQUEST_START).conquestStart;
        set => Set(Value.CONQUEST_START, ref conquestStart, value);
    }

    /// <summary>A relief that shades the texture, as often repeated as the texture.</summary>
    public SKImage? TerrainTexture
    {
        get => For(Value.TERRAIN_TEXTURE).terrainTexture;
        set => Set(Value.TERRAIN_TEXTURE, ref terrainTexture, value);
    }

    public float TerrainStrength
    {
        get => For(Value.TERRAIN_STRENGTH).terrainStrength;
        set => Set(Value.TERRAIN_STRENGTH, ref terrainStrength, value);
    }

    /// <summary>Where values come from that aren't set here.</summary>
    internal MaterialValues? Fallback
    {
        get => fallback;
        set
        {
            fallback = value;
            version++;
        }
    }

    /// <summary>Grows with every change of a value, here or in the fallback.</summary>
    internal int Version => version + (fallback?.version ?? 0);

    /// <summary>Forgets all values set here.</summary>
    public void Clear()
    {
        set = Value.NONE;
        version++;
    }

    internal MaterialValues Copy()
    {
        var copy = (MaterialValues)MemberwiseClone();
        copy.version = 0;
        return copy;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private MaterialValues For(Value value)
    {
        MaterialValues at = this;
        while ((at.set & value) == 0 && at.fallback is { } next)
            at = next;
        return at;
    }

    private void Set<T>(Value value, ref T field, T wanted)
    {
        if ((set & value) != 0 && EqualityComparer<T>.Default.Equals(field, wanted))
            return;

        field = wanted;
        set |= value;
        version++;
    }
}
