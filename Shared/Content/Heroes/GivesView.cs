namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Makes a step aside, as we see it, from before and behind the player: neither of the two heads hides the other. Belongs on what an onlooker stands
/// in; only what is seen moves. Whoever has a place in the game is seen there.
/// </summary>
public sealed class GivesView : Component
{
    private const float PerSecond = 6, Still = .002f;

    /// <summary>So far apart two heads are seen side by side; so far one behind the other they are anyway, and from here on.</summary>
    private const float Apart = 1.05f, Far = 2.3f, Near = 1.3f;

    /// <summary>Nearer to the line between the player and us he keeps to his side.</summary>
    private const float Straight = .3f;

    private Transform? hero;
    private float aside;

    /// <summary>How far he goes at most.</summary>
    public float Most { get; init; } = Apart;

    protected override void OnStarted() => hero = Scenes.FindTagged("Player")?.Transform;

    protected override void OnLateUpdate()
    {
        if (hero == null) return;
        var (right, deep) = Picture;
        var way = Transform.Parent!.Position - hero.Position;
        float across = Vector3.Dot(way, right), along = MathF.Abs(Vector3.Dot(way, deep));
        float side = aside != 0 && MathF.Abs(across) < Straight ? MathF.Sign(aside) : across < 0 ? -1 : 1;
        float room = Apart * Math.Clamp((Far - along) / (Far - Near), 0, 1) - across * side;
        aside = aside.Nearing(side * Math.Clamp(room, 0, Most), PerSecond);
        if (MathF.Abs(aside) < Still) aside = 0;
        Transform.Position = Transform.Parent!.Position + right * aside;
    }

    /// <summary>What leads to the right in the picture, and what into it, on the ground.</summary>
    public static (Vector3 Right, Vector3 Deep) Picture
    {
        get
        {
            var right = Stage.Current.Camera.Right;
            return (right, new(-right.Z, 0, right.X));
        }
    }
}
