using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>The arithmetic of places. x points right, y up, and cameras look along +z.</summary>
public static class Space
{
    private const float SHORTEST = 0.00001f;
    private const float SAME_SQUARED = 1e-10f;

    /// <summary>The direction of a vector; zero if it has hardly any length.</summary>
    public static Vector3 Normalize(Vector3 vector)
    {
        float length = vector.Length();
        return length > SHORTEST ? vector / length : Vector3.Zero;
    }

    public static Vector2 Normalize(Vector2 vector)
    {
        float length = vector.Length();
        return length > SHORTEST ? vector / length : Vector2.Zero;
    }

    public static bool IsSame(Vector2 one, Vector2 other) => (one - other).LengthSquared() < SAME_SQUARED;

    public static bool IsSame(Vector3 one, Vector3 other) => (one - other).LengthSquared() < SAME_SQUARED;

    /// <summary>To the nearest whole number, halves to the even one.</summary>
    public static int Round(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);

    public static float ToRadians(float degrees) => degrees * (MathF.PI / 180);

    public static float ToDegrees(float radians) => radians * (180 / MathF.PI);

    /// <summary>An angle as it is read back: from 0 up to 360 degrees.</summary>
    public static float WrapDegrees(float degrees)
    {
        float wrapped = degrees - 360 * MathF.Floor(degrees / 360);
        return wrapped >= 360 ? 0 : wrapped;
    }

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(ToRadians(degrees.Y), ToRadians(degrees.X), ToRadians(degrees.Z));

    public static Vector3 ToEuler(Quaternion rotation)
    {
        Matrix4x4 matrix = Matrix4x4.CreateFromQuaternion(rotation);
        float pitch = MathF.Asin(Math.Clamp(-matrix.M32, -1, 1));
        bool looksStraightUpOrDown = MathF.Abs(matrix.M32) > 0.99999f;
        float yaw = looksStraightUpOrDown ? MathF.Atan2(-matrix.M13, matrix.M11) : MathF.Atan2(matrix.M31, matrix.M33);
        float roll = looksStraightUpOrDown ? 0 : MathF.Atan2(matrix.M12, matrix.M22);
        return new Vector3(WrapDegrees(ToDegrees(pitch)), WrapDegrees(ToDegrees(yaw)), WrapDegrees(ToDegrees(roll)));
    }

    /// <summary>The rotation that turns +z into a direction, with y as near to <paramref name="up"/> as possible.</summary>
    public static Quaternion LookAlong(Vector3 forward, Vector3 up)
    {
        forward = Normalize(forward);
        Vector3 right = Normalize(Vector3.Cross(up, forward));
        if (right == Vector3.Zero)
            right = Normalize(Vector3.Cross(MathF.Abs(forward.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, forward));
        Vector3 top = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, top.X, top.Y, top.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }
}
