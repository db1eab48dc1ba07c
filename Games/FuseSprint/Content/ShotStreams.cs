namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// The bright strings of light between the blasters and what they fire at. Shots alone are few and fast; these tell at any moment who shoots whom.
/// </summary>
internal sealed class ShotStreams : Visible
{
    private const float Speed = 18, Farthest = 11, Apart = 1.5f, Muzzle = 1.5f, Height = .5f;

    /// <summary>So far before a block they end, or they would hide its number.</summary>
    private const float Short = 2;

    /// <summary>Once all friends are past, they reach as far as the walls: on bare track they would aim at nothing.</summary>
    private const float ToWalls = 28;

    private readonly List<(Vector3 From, float Length, Rgba Colour)> streams = [];

    public required CharacterEngine Row { get; init; }
    public required WarmUp Start { get; init; }

    protected override void OnUpdate()
    {
        streams.Clear();
        if (Row.IsFinalRun) return;
        foreach (var runner in Start.Shooters)
        {
            var from = runner.Transform.Position + new Vector3(0, Height, Muzzle);
            bool meets = Physics.Raycast(from, Vector3.UnitZ, out var hit, ToWalls, Layers.Mask(SprintLayers.Obstacles))
                && (hit.Distance < Farthest || hit.Object.Get<FinalBlockMonster>() != null);
            streams.Add((from, meets ? hit.Distance - Short : Farthest, runner.GetShooterColor()));
        }
    }

    protected override void Draw(DrawList list)
    {
        float phase = Clock.Time * Speed % Apart;
        foreach (var (start, length, colour) in streams)
            for (float z = MathF.Ceiling((start.Z - phase) / Apart) * Apart + phase; z < start.Z + length; z += Apart)
            {
                var place = start with { Z = z };
                if (!list.Sees(place, 1)) continue;
                ref var copy = ref list.Add(SprintMeshes.Shot, DrawPass.Airy);
                copy.Place(Matrix4x4.CreateTranslation(place));
                copy.First = colour;
            }
    }
}
