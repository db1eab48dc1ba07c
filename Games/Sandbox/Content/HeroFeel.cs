namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Turns the player to what he digs, and lifts him out when sand has run over him. What stands between him and the camera shines through.
/// </summary>
public sealed class HeroFeel : Component
{
    private const float TurnRate = 12, Chest = .45f, LiftRate = 9, Clear = .28f, FadeRate = 9, March = .45f, Depth = 6.5f, Standing = .2f;

    private readonly List<MeshRenderer> faded = [];
    private readonly HashSet<MeshRenderer> hiding = [];

    public required GridManager Grid { get; init; }

    protected override void OnPhysicsStep()
    {
        var place = Transform.Position;
        var cell = Grid.grid.WorldToCell(place + new Vector3(0, Chest, 0));
        if (Grid.GetBlock(cell) is not { dead: false } buried) return;
        float top = buried.coordinates.Z + buried.size.Z;
        Transform.Position = place with { Y = MathF.Min(top, place.Y + LiftRate * Clock.Delta) };
        if (Get<Body>() is { } body) body.Velocity = body.Velocity with { Y = MathF.Max(body.Velocity.Y, 0) };
    }

    protected override void OnUpdate()
    {
        if (!Digger.Exists(out var digger) || !digger.active || Get<Body>() is not { } body || (body.Velocity with { Y = 0 }).Length() > Standing) return;
        var target = digger.Target;
        if (target == null) return;
        var way = (target.Transform.Position - Transform.Position) with { Y = 0 };
        if (way.Length() > .05f) Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles3.Look(way), Math.Clamp(TurnRate * Clock.Delta, 0, 1));
    }

    protected override void OnLateUpdate()
    {
        hiding.Clear();
        var eye = Vector3.Normalize(Stage.Current.Camera.Position - Transform.Position);
        for (float way = .8f; way < Depth; way += March)
            if (Grid.GetBlock(Grid.grid.WorldToCell(Transform.Position + new Vector3(0, .9f, 0) + eye * way)) is { liquid: false } block)
                foreach (var look in block.rends)
                    if (hiding.Add(look) && !faded.Contains(look)) faded.Add(look);
        for (int i = faded.Count - 1; i >= 0; i--)
        {
            var look = faded[i];
            if (look == null)
            {
                faded.RemoveAt(i);
                continue;
            }

            float goal = hiding.Contains(look) ? Clear : 1;
            look.Opacity = float.Lerp(look.Opacity, goal, Math.Clamp(FadeRate * Clock.Delta, 0, 1));
            if (goal < 1 || look.Opacity < .99f) continue;
            look.Opacity = 1;
            faded.RemoveAt(i);
        }
    }
}
