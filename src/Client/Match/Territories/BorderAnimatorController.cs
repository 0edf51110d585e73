namespace EmberAndOath.Client;

/// <summary>Lets the border of the territory under the pointer pulse.</summary>
public sealed class BorderAnimatorController : Component
{
    // Values above 1 look the same as 1, so the border keeps its full brightness for a moment.
    private const float PEAK = 1.6f, BRIGHTEST = 0.85f;

    public required OutlineRenderer territoryBorder;
    public float fadeSpeed = 1;   // slow, because the border is drawn only a few times a second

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
