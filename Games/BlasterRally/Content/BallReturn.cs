namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Rolls new balls to a racer who has spent all of them while pins still bar his way.</summary>
public sealed class BallReturn : Component
{
    private const int Balls = 5;
    private const float Patience = 1.2f, From = 9, Before = 1.6f, Between = .75f, RollSeconds = .9f, Turn = 700, Height = .35f;

    /// <summary>What lies farther before some pins was left at the last ones: nobody is sent so far back for it.</summary>
    public const float Reach = 14.5f;

    private float seconds;

    private Template Ball => new(() => Lanes.Ball(Zone.IdIndex, Vector3.Zero));

    public required ShootZone Zone { get; init; }
    public required BlasterRallyCharacter Racer { get; init; }

    protected override void OnUpdate()
    {
        seconds = IsNeeded() ? seconds + Clock.Delta : 0;
        if (seconds < Patience) return;
        seconds = 0;
        for (int i = 0; i < Balls; i++)
        {
            var goal = Zone.GetStartPoint() + new Vector3((i % 2 - .5f) * Between, Height, i * Between - Before);
            var ball = Ball.Create(goal - Vector3.UnitZ * From, Quaternion.Identity).Transform;
            ball.TweenMove(goal, RollSeconds).Ease(Ease.OutQuad);
            ball.TweenTurnInWorld(new(Turn, 0, 0), RollSeconds).Ease(Ease.OutQuad);
        }
    }

    /// <summary>Nothing on the string, in the air or on the floor before these pins.</summary>
    private bool IsNeeded()
    {
        if (!Zone.IsAlive || Racer.Bullets.Count > 0) return false;
        float pins = Zone.Targets[0].Transform.Position.Z;
        return pins - Racer.Transform.Position.Z is > 0 and < Reach
            && !Scenes.FindAll<Bullet>().Exists(ball => ball.IdIndex == Zone.IdIndex && ball.Transform.Position.Z < pins
                && ball.Transform.Position.Z > pins - Reach);
    }
}
