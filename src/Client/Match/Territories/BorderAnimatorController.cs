namespace EmberAndOath.Client;

/// <summary>Lets the border under the pointer breathe.</summary>
public sealed class BorderAnimatorController : Component
{
    // Beyond 1 it stays as bright as it gets, so the light rests for a moment at its height.
    private const float PEAK = 1.6f, BRIGHTEST = 0.85f;

    public required OutlineRenderer territoryBorder;
    public float fadeSpeed = 1;   // slow, as it is drawn only a few times a second

    private float val;
    private bool up;

    protected override void OnEnable()
    {
        val = 0.4f;
        up = true;
    }

    protected override void Update()
    {
        val += (up ? 1 : -1) * GameTime.Delta * fadeSpeed;
        if (up && val >= PEAK)
        {
            val = 1;
            up = false;
        }
        else if (!up && val <= 0)
        {
            val = 0;
            up = true;
        }
        territoryBorder.Color = territoryBorder.Color.WithAlpha(MathF.Min(val, 1) * BRIGHTEST);
    }
}
