namespace Quandrel.BargeBrawl;

using System.Numerics;

/// <summary>Movements that come to rest as soon as they can without swinging beyond their goal.</summary>
public static class CriticalDamping
{
    private const float LeastTime = 1e-4f;

    /// <param name="velocity">Kept between the calls.</param>
    /// <param name="time">About the seconds that it takes to get there.</param>
    public static Vector3 Follow(Vector3 from, Vector3 goal, ref Vector3 velocity, float time, float mostSpeed, float seconds)
    {
        if (seconds <= 0) return from;
        float stiffness = 2 / MathF.Max(time, LeastTime), x = stiffness * seconds, decay = 1 / (1 + x + .48f * x * x + .235f * x * x * x);
        var behind = from - goal;
        float most = mostSpeed * time;
        if (behind.Length() > most) behind *= most / behind.Length();
        var drive = (velocity + stiffness * behind) * seconds;
        velocity = (velocity - stiffness * drive) * decay;
        var next = from - behind + (behind + drive) * decay;
        if (Vector3.Dot(goal - from, next - goal) <= 0) return next;
        velocity = Vector3.Zero;
        return goal;
    }
}
