namespace EmberAndOath.Maps;

/// <summary>The room that a territory's troops and the name below them take on the map.</summary>
public readonly record struct Footprint(Point At, string[] Name, double NameWidth)
{
    private const double CHIP_RADIUS = 27;

    private readonly record struct Frame(double Left, double Top, double Right, double Bottom)
    {
        /// <summary>How deep two frames lie in each other; 0 when they are apart.</summary>
        public double Overlap(Frame other) => Math.Max(0, Math.Min(
            Math.Min(Right, other.Right) - Math.Max(Left, other.Left),
            Math.Min(Bottom, other.Bottom) - Math.Max(Top, other.Top)));
    }

    private Frame Chip => new(At.X - CHIP_RADIUS, At.Y - CHIP_RADIUS, At.X + CHIP_RADIUS, At.Y + CHIP_RADIUS);

    private Frame Letters => new(At.X - NameWidth / 2 - 3, At.Y + 20, At.X + NameWidth / 2 + 3, At.Y + 22 + Name.Length * Lettering.LINE);

    public Point[] NameCorners =>
        [(Letters.Left, Letters.Top), (Letters.Right, Letters.Top), (Letters.Right, Letters.Bottom), (Letters.Left, Letters.Bottom)];

    public double Overlap(Footprint other) =>
        Chip.Overlap(other.Chip) + Chip.Overlap(other.Letters) + Letters.Overlap(other.Chip) + Letters.Overlap(other.Letters);
}
