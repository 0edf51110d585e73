using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>The jolts of a camera. How far they move the picture depends only on the game's time, not on the frames drawn before.</summary>
internal sealed class CameraShake
{
    private readonly record struct Jolt(double Start, float Magnitude, float Roughness, float FadeIn, float FadeOut)
    {
        public float StrengthAt(double now)
        {
            float passed = (float)(now - Start);
            if (passed < FadeIn)
                return Magnitude * passed / FadeIn;
            return FadeOut <= 0 ? 0 : Magnitude * Math.Clamp(1 - (passed - FadeIn) / FadeOut, 0, 1);
        }
    }

    private readonly List<Jolt> jolts = [];

    public bool IsOn
    {
        get
        {
            double now = GameTime.ExactNow;
            for (int i = jolts.Count - 1; i >= 0; i--)
            {
                if (now - jolts[i].Start >= jolts[i].FadeIn + jolts[i].FadeOut)
                    jolts.RemoveAt(i);
            }

            return jolts.Count > 0;
        }
    }

    /// <summary>Degrees that it may reach now, and half as many around the view's own axis.</summary>
    public float Strength
    {
        get
        {
            float strength = 0;
            foreach (Jolt jolt in jolts)
                strength += jolt.StrengthAt(GameTime.ExactNow);
            return strength;
        }
    }

    /// <summary>Degrees by which the view is turned now.</summary>
    public Vector3 Turn
    {
        get
        {
            Vector3 turn = Vector3.Zero;
            foreach (Jolt jolt in jolts)
            {
                float at = (float)(GameTime.ExactNow - jolt.Start) * jolt.Roughness;
                turn += jolt.StrengthAt(GameTime.ExactNow) * new Vector3(Noise(at, 1), Noise(at, 2), Noise(at, 3) / 2);
            }

            return turn;
        }
    }

    public void Add(float magnitude, float roughness, float fadeIn, float fadeOut) =>
        jolts.Add(new Jolt(GameTime.ExactNow, magnitude, roughness, fadeIn, fadeOut));

    public void Stop() => jolts.Clear();

    // Smooth from one random value to the next, between -1 and 1.
    private static float Noise(float at, int seed)
    {
        int step = (int)MathF.Floor(at);
        float share = at - step;
        return float.Lerp(Random(step, seed), Random(step + 1, seed), share * share * (3 - 2 * share));
    }

    private static float Random(int step, int seed)
    {
        uint hash = (uint)(step * 374761393 + seed * 668265263);
        hash = (hash ^ (hash >> 13)) * 1274126177;
        return (hash ^ (hash >> 16)) / (float)uint.MaxValue * 2 - 1;
    }
}
