/*
 * Moves its deadline .45 seconds ahead on each late update that finds a RunnerCharacter among the
 * runner's children, and eases its own scale up until the deadline passes, then down.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Stands like a flash of light behind two runners while they become one, and a moment longer.</summary>
internal sealed class FusingStar : Component
{
    private const float Lasts = .45f, Size = .44f, PerSecond = 16, Beat = .08f;

    /// <summary>
    /// Lies in the past, so no star shows before the first fusion.
    /// </summary>
    private float until = -1, size;

    public required RunnerCharacter Runner { get; init; }

    protected override void OnCreated()
    {
        Object.Add(new SceneObject("Rim") { SprintMeshes.Flash.Airy(Palette.Yellow) });
        Object.Add(new SceneObject("Heart", new Vector3(0, 0, -.04f), default, .76f) { SprintMeshes.Flash.Airy() });
    }

    protected override void OnLateUpdate()
    {
        foreach (var child in Runner.Object.Children)
            if (child.Get<RunnerCharacter>() != null) until = Clock.Time + Lasts;
        size = size.Nearing(Clock.Time < until ? Size : 0, PerSecond);
        // Easing leaves a tiny rest, so anything below .03 becomes zero. At full size the beat
        // swings between about .405 and .475.
        Transform.LocalScale = size < .03f ? default : new Vector3(size * (1 + Beat * MathF.Sin(Clock.Time * 30)));
    }
}
