/*
 * Collects the parts of an interpolated string only if the debug flag was set when it was
 * constructed, so that a log call costs almost nothing otherwise.
 */
using System.Runtime.CompilerServices;

namespace EmberAndOath.Rules;

/// <summary>A text for the log that is only built while <see cref="AIAlgorithms_PlaySameTime.DEBUG_PRINT"/> is set.</summary>
[InterpolatedStringHandler]
internal ref struct TraceText
{
    private DefaultInterpolatedStringHandler text;

    public TraceText(int literalLength, int formattedCount, out bool wanted)
    {
        // When this is false, the parts are neither appended nor evaluated, so an expression
        // inside the string must not have an effect that other code needs.
        wanted = AIAlgorithms_PlaySameTime.DEBUG_PRINT;
        if (wanted)
            text = new DefaultInterpolatedStringHandler(literalLength, formattedCount);
    }

    public void AppendLiteral(string part) => text.AppendLiteral(part);

    public void AppendFormatted<T>(T part) => text.AppendFormatted(part);

    public override string ToString() => text.ToStringAndClear();
}
