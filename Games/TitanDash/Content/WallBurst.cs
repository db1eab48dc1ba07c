namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The wall's bang: the picture jolts, and some of the bricks fly past the one who looks.</summary>
internal sealed class WallBurst : Component
{
    private const int TowardsCamera = 3;
    private const float FlightSeconds = .5f;

    public required WallVisual Wall { get; init; }
    public required ImpulseSource Shake { get; init; }

    protected override void OnCreated() => Wall.Burst += Throw;

    private void Throw(Transform breaker)
    {
        Shake.Shake();
        foreach (var text in Object.GetAllInChildren<WorldPanel>()) text.Object.SetActive(false);
        TitanEffects.Impact.Create(breaker.Position + new Vector3(0, .8f, .4f), Quaternion.Identity);
        var camera = Stage.Current.Camera;
        for (int i = 0; i < TowardsCamera; i++)
        {
            var brick = Wall._rigidbodies[^(1 + i * 2)];
            // Close by, to the left, above, to the right.
            var goal = camera.Position + camera.Right * ((i - 1) * 1.6f) + camera.Up * (i == 1 ? 1.4f : .2f);
            var way = goal - brick.Transform.Position;
            brick.Velocity = way / FlightSeconds - Physics.Gravity * (FlightSeconds / 2);
            brick.Spin = new(9 - i * 4, 5, i * 6 - 6);
        }
    }
}
