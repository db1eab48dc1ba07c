namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Who looks on at the edge of the ring runs to the winner, and hops around him.</summary>
internal sealed class Congratulating : Component
{
    private const float Seconds = .7f, Crowd = 250, Room = .62f, Between = .45f;

    /// <summary>0 to 1: from his right hand, behind his back, to his left.</summary>
    public required float Place { get; init; }

    public void RunTo(Transform winner)
    {
        float heading = (Place - .5f) * Crowd;
        var (x, z) = MathF.SinCos(heading * MathF.PI / 180);
        var goal = winner.Position + new Vector3(x, 0, z) * (winner.Scale.X * Room + Between);
        Transform.TweenMove(goal, Seconds * (1 + Place % .2f)).Ease(Ease.InOutQuad);
        Transform.TweenRotate(new Vector3(0, heading + 180, 0), Seconds);
    }
}
