using System.Runtime.CompilerServices;

namespace EmberAndOath.Rules;

/// <summary>A line for the log that is only put together while computer players explain themselves.</summary>
[InterpolatedStringHandler]
internal ref struct TraceText
{
    private DefaultInterpolatedStringHandler text;

    public TraceText(int literalLength, int formattedCount, out bool wanted)
    {
        wanted = AIAlgorithms_PlaySameTime.DEBUG_PRINT;
        if (wanted)
            text = new DefaultInterpolatedStringHandler(literalLength, formattedCount);
    }

    public void AppendLiteral(string part) => text.AppendLiteral(part);

    public void AppendFormatted<T>(T part) => text.AppendFormatted(part);

    public override string ToString() => text.ToStringAndClear();
}
