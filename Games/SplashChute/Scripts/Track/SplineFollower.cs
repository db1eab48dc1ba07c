namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>Stands on a way, at a share of its length, and is moved by hand.</summary>
public sealed class SplineFollower : Component
{
    private double _percent;

    public Spline? Spline { get; set; }

    /// <summary>Units a second.</summary>
    public float FollowSpeed { get; set; }

    /// <summary>0 at the start, 1 at the goal.</summary>
    public double Percent
    {
        get => _percent;
        set
        {
            _percent = Math.Clamp(value, 0, 1);
            if (Spline is null) return;
            var sample = Spline.At((float)_percent);
            (Transform.Position, Transform.Rotation) = (sample.Position, sample.Rotation);
        }
    }

    public void Move(float distance) => Percent += distance / Spline!.Length;
}
