/*
 * Fades a whole group through its alpha, by default from 0 to 1, with the timing and curve of
 * ValueAnim.
 */
namespace EmberAndOath.Client;

public sealed class FadeAnim : NumberAnim
{
    public Group? canvasGroup;
    public float fadeFrom, fadeTo = 1;

    protected override bool HasTarget => canvasGroup != null;

    protected override float From => fadeFrom;

    protected override float To => fadeTo;

    protected override float Current
    {
        get => canvasGroup!.Alpha;
        set => canvasGroup!.Alpha = value;
    }
}
