/*
 * Fades a single sprite through the alpha of its renderer's colour, by default from 0 to 1, with
 * the timing and curve of ValueAnim.
 */
namespace EmberAndOath.Client;

public sealed class SpriteAlphaAnim : NumberAnim
{
    public SpriteRenderer? spriteRenderer;
    public float from, to = 1;

    protected override bool HasTarget => spriteRenderer != null;

    protected override float From => from;

    protected override float To => to;

    protected override float Current
    {
        get => spriteRenderer!.Color.Alpha;
        set => spriteRenderer!.Color = spriteRenderer.Color.WithAlpha(value);
    }
}
