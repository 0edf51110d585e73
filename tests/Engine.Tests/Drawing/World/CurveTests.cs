/*
 * Checks the values of a curve between its keys and beyond its ends, within a small tolerance for
 * rounding.
 */
namespace EmberAndOath.Engine.Tests;

public class CurveTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1, 1)]
    [InlineData(0.25f, 0.15625f)]   // slopes of 0 at both keys: 3t² − 2t³
    public void It_runs_through_its_keys_with_their_slopes(float time, float value) => Assert.Equal(value, Curve.Smooth.Evaluate(time), 0.0001f);

    [Theory]
    [InlineData(CurveEnd.HOLD, -0.25f, 0, 1.25f, 1)]
    [InlineData(CurveEnd.REPEAT, -0.25f, 0.75f, 1.25f, 0.25f)]
    [InlineData(CurveEnd.MIRROR, -0.25f, 0.25f, 1.25f, 0.75f)]
    public void Beyond_its_ends_it_holds_repeats_or_turns_back(CurveEnd end, float before, float valueBefore, float after, float valueAfter)
    {
        // Slopes of 1 make a straight line where the value equals the time, so the results show
        // the mapped time: 1.25 becomes 1 when held, 0.25 when repeated and 0.75 when mirrored.
        var curve = new Curve(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1)) { Before = end, After = end };
        Assert.Equal(valueBefore, curve.Evaluate(before), 0.0001f);
        Assert.Equal(valueAfter, curve.Evaluate(after), 0.0001f);
    }
}
