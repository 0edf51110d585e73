using static EmberAndOath.Client.LineGraph;

namespace EmberAndOath.Client;

/// <summary>How far the axes of a graph reach, and which of their values get a label.</summary>
public sealed record GraphScale(int MaxTurn, int MaxValue)
{
    public int ValueStep => MaxValue / MAX_SIDE_LABELS;

    public int TurnStep
    {
        get
        {
            if (MaxTurn <= MAX_BOTTOM_LABELS)
                return 1;

            // Prefers a step that divides the axis, so that its end has a label. If twelve of those cover only the start of the axis, the
            // labels are spread over all of it instead.
            int step = NumberUtils.GreatestCommonDenominator(MaxTurn, MAX_BOTTOM_LABELS);
            return step * (MAX_BOTTOM_LABELS + 1) >= MaxTurn ? step : (MaxTurn + MAX_BOTTOM_LABELS - 1) / MAX_BOTTOM_LABELS;
        }
    }

    public IEnumerable<int> Turns => Enumerable.Range(1, Math.Min(MaxTurn / TurnStep, MAX_BOTTOM_LABELS)).Select(i => i * TurnStep);

    public static GraphScale Of(IReadOnlyCollection<GraphLineInfo> lines)
    {
        int rounds = lines.Select(line => line.values.Count).DefaultIfEmpty().Max();
        int highest = lines.SelectMany(line => line.values).Append(0).Max();
        return new GraphScale(Math.Max(rounds - 1, 1), highest / MAX_SIDE_LABELS * MAX_SIDE_LABELS + MAX_SIDE_LABELS);
    }
}
