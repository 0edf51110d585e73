using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Darkens all but one place of the map, or lights everything again.</summary>
public sealed class SetCutout : TutorialNode
{
    public bool visible = true;
    public Vector2 position, size;

    protected override void Act()
    {
        if (!visible)
        {
            Cutout.Hide();
            return;
        }

        Cutout.Show();
        LightUp(position, size);
    }
}
