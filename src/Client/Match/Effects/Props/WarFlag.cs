using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A flag in a player's colour that is waved over a territory.</summary>
public sealed class WarFlag : Prop
{
    private const float SECONDS = 1.5f;

    protected override void Build()
    {
        SpriteRenderer flag = AddPicture("Flag", 290, GROUND + 1);
        flag.Color = PaleOwnerColor;
        flag.Pivot = new Vector2(0.57f, 0.05f);
        AddRing(OwnerColor, 480, Motion.SLOW);
        AddClips(("animation", SECONDS, share => Pose(flag, new Vector2(0, 30), Presence(share), 12 + 20 * MathF.Sin(share * 14))))
            .Play("animation");
    }
}
