namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets whatever stands between us and somebody who has to be seen grow pale for as long as it does.</summary>
public sealed class ClearView : Component
{
    private const float Every = .1f;

    private readonly List<MeshRenderer> looks = [];
    private Vanishing gone = new();
    private float next;

    /// <summary>Where he is; none while nobody has to be seen.</summary>
    public required Func<Vector3?> Hero { get; init; }

    /// <summary>All that could hide him. What does so with any part grows pale wholly.</summary>
    public required Func<IEnumerable<SceneObject>> Things { get; init; }

    /// <inheritdoc cref="Vanishing.Pale"/>
    public float Pale { init => gone = new() { Pale = value }; }

    /// <summary>So far beside the line from him to us things hide him already.</summary>
    public Func<float> Slack { get; init; } = static () => 0;

    protected override void OnLateUpdate()
    {
        if (Clock.Time >= next) Look();
        gone.Update();
    }

    protected override void OnDisabled() => gone.ShowAll();

    private void Look()
    {
        next = Clock.Time + Every;
        if (Hero() is not { } hero) return;
        var way = Stage.Current.Camera.Position - hero;
        var room = new Vector3(Slack());
        foreach (var thing in Things())
        {
            looks.Clear();
            thing.GetAllInChildren(looks);
            if (looks.Exists(look => Crosses(look.Bounds, room, hero, way))) gone.Hide(looks);
        }
    }

    private static bool Crosses(in Bounds box, Vector3 room, Vector3 from, Vector3 way)
    {
        Vector3 a = (box.Min - room - from) / way, b = (box.Max + room - from) / way, near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        return MathF.Max(0, MathF.Max(near.X, MathF.Max(near.Y, near.Z))) < MathF.Min(1, MathF.Min(far.X, MathF.Min(far.Y, far.Z)));
    }
}
