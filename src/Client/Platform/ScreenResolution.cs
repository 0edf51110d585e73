/*
 * Describes a screen mode as a value, equal when all three numbers match.
 */
namespace EmberAndOath.Client;

public readonly record struct ScreenResolution(int Width, int Height, int RefreshRate);
