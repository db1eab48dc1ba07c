/*
 * Places a balloon that pops for the first runner who is near enough. Build gives mesh and
 * component the same colour, so the burst matches; OnStarted looks up the row once, and OnUpdate
 * compares the runners' z with the balloon's until one of them sets off the effect and the
 * removal.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Somebody has tied it to the kerb for the race. It bursts as soon as the runners come near.</summary>
internal sealed class PartyBalloon : Component
{
    private const float Size = 1.25f;

    private static readonly Rgba[] Colours = [Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Violet, Palette.Orange];

    private CharacterEngine? row;

    public required Rgba Colour { get; init; }

    /// <summary>It bursts when somebody is so near.</summary>
    public float Near { get; init; } = 2.4f;

    public static SceneObject Build(Vector3 place, int number)
    {
        // Colours repeat after five, and the tilt goes through -5, 0 and 5; a negative number
        // could give a negative index, which throws.
        var colour = Colours[number % Colours.Length];
        return new("Party Balloon", place, new(0, number * 70, number % 3 * 5 - 5), Size)
        {
            SprintMeshes.Balloon.Airy(colour), new PartyBalloon { Colour = colour }
        };
    }

    protected override void OnStarted() => row = Scenes.Find<CharacterEngine>();

    protected override void OnUpdate()
    {
        if (row == null) return;
        foreach (var runner in row.Runners)
        {
            // Only z counts, not the distance sideways, and whoever is already past gives a
            // negative difference, which bursts it as well.
            if (Transform.Position.Z - runner.Transform.Position.Z > Near) continue;
            SprintEffects.Pop(Colour).Create(Transform.Position + Vector3.UnitY * 1.4f, Quaternion.Identity);
            Object.Destroy();
            return;
        }
    }
}
