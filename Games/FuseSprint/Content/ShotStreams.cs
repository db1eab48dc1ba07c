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

    /// <summary>How high above the foot of a wall its monster is hit.</summary>
    private const float Chest = SprintMeshes.WallHeight + 1;

    /// <param name="Climb">For each unit of its length.</param>
    private readonly record struct Stream(Vector3 From, float Length, Rgba Colour, float Climb = 0);

    private readonly List<Stream> streams = [];

    public required CharacterEngine Row { get; init; }
    public required WarmUp Start { get; init; }
    public required Escort Escort { get; init; }

    protected override void OnUpdate()
    {
        streams.Clear();
        if (Row.IsFinalRun)
        {
            AimAtMonsters();
            return;
        }

        foreach (var runner in Start.Shooters)
        {
            var from = runner.Transform.Position + new Vector3(0, Height, Muzzle);
            bool meets = Physics.Raycast(from, Vector3.UnitZ, out var hit, ToWalls, Layers.Mask(SprintLayers.Obstacles))
                && (hit.Distance < Farthest || hit.Object.Get<FinalBlockMonster>() != null);
            streams.Add(new(from, meets ? hit.Distance - Short : Farthest, runner.GetShooterColor()));
        }
    }

    private void AimAtMonsters()
    {
        foreach (var (friend, colour) in Escort.Friends)
        {
            var from = friend.Position + new Vector3(0, Height, Muzzle);
            if (Physics.Raycast(from, Vector3.UnitZ, out var wall, Farthest, Layers.Mask(SprintLayers.Obstacles)))
                streams.Add(new(from, wall.Distance, colour, (Chest - Height) / wall.Distance));
        }
    }

    protected override void Draw(DrawList list)
    {
        float phase = Clock.Time * Speed % Apart;
        foreach (var (start, length, colour, climb) in streams)
            for (float z = MathF.Ceiling((start.Z - phase) / Apart) * Apart + phase; z < start.Z + length; z += Apart)
            {
                var place = start with { Y = start.Y + (z - start.Z) * climb, Z = z };
                if (!list.Sees(place, 1)) continue;
                ref var copy = ref list.Add(SprintMeshes.Shot, DrawPass.Airy);
                copy.Place(Matrix4x4.CreateTranslation(place));
                copy.First = colour;
            }
    }
}
