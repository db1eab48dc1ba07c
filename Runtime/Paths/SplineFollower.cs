namespace Quandrel.Runtime;

/// <summary>Stands on a way, at a share of its length. It is moved by hand, or goes along by itself.</summary>
public sealed class SplineFollower : Component
{
    private double _percent;

    public Spline? Spline { get; set; }

    /// <summary>Units a second.</summary>
    public float FollowSpeed { get; set; }

    /// <summary>Goes along at its speed, and waits at the end.</summary>
    public bool IsFollowing { get; set; }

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

    protected override void OnUpdate()
    {
        if (IsFollowing) Move(FollowSpeed * Clock.Delta);
    }
}
