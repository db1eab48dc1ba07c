/*
 * Measures the time of a frame in a crowded battle. Measure starts the game through a simulated
 * player, waits until he can sail, and lets Fill enlarge his raft and add enemies, swimmers and
 * wreckage. After three seconds of rest it counts what is there and measures.
 */
namespace Quandrel.Benchmarks;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>A raft larger than most will ever have, in the middle of a battle, with the sea around it full of people and wreckage.</summary>
internal sealed class Armada : GameBenchmark
{
    private const int Size = 30, Enemies = 4, EnemySize = 12, Swimmers = 30, Things = 100;

    /// <summary>Seconds to charge a cannon: all aim, but the battle is still the same when it has been measured.</summary>
    private const float Truce = 600;

    public override void Measure(Table table)
    {
        // Holds for the whole process, so it is set back below, once the house has been disposed
        // of.
        Worker.RunsAtOnce = true;
        using (var house = new PlayedHouse("""{"SessionCount":3,"UnlockedGames":["bargebrawl"]}"""))
        {
            house.Drive(house.Player.PickGame("Barge Brawl"));
            house.Drive(house.Player.Until(static () => BargeCaptain.CanSail, "to sail"));
            Fill(BargeCaptain.Raft!);
            house.Drive(house.Player.Rest(3));
            // Counted after filling, so the label gives what is really in the scene and not what
            // the constants ask for.
            int pieces = Scenes.FindAll<RaftPiece>().Count, things = Scenes.FindAll<ResourceBehaviour>().Count;
            table.Add($"A frame among {pieces} pieces of rafts, {things} people and things without drawing", house.MeasureFrame(), 2, "ms");
        }

        Worker.RunsAtOnce = false;
    }

    private static void Fill(RaftBehaviour player)
    {
        var (rafts, sea) = (Scenes.Find<RaftEngine>()!, Scenes.Find<ResourceEngine>()!);
        while (player.CurrentSize < Size) player.AddRaftPiece(player.GetRecommendedConstructionCoordinates(), 0);
        // ToList settles the choice of up to six free pieces before the first of them gets its
        // cannon.
        foreach (var piece in player.Pieces.Where(static piece => !piece.IsOccupied).Take(6).ToList()) piece.AddCannon();
        // Reaches only the cannons that exist by now; the enemy rafts below get the same time
        // through CannonChargeTime.
        foreach (var cannon in Scenes.FindAll<Cannon>()) cannon._playerChargeTimeSeconds = Truce;
        for (int i = 0; i < Enemies; i++)
        {
            // Four enemies stand a quarter turn apart, at about .8, 2.37, 3.94 and 5.51 radians,
            // each 8.5 from the player.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Enemies + .8f);
            var raft = rafts.CreateRaft(player.Position + new Vector2(cos, sin) * 8.5f);
            raft.SetCharacterMaterialFromList(i);
            raft.CannonChargeTime = Truce;
            raft.ConstructPresetRaft(EnemySize, [1, 2, 3], [(Spawn(ResourceType.Character), 0), (Spawn(ResourceType.Character), 4)]);
        }

        for (int i = 0; i < Swimmers; i++) Spawn(ResourceType.Character);
        // Every third thing is metal, beginning with the first: of 100 that makes 34 metal and 66
        // wood.
        for (int i = 0; i < Things; i++) Spawn(i % 3 == 0 ? ResourceType.Metal : ResourceType.Wood);

        IResource Spawn(ResourceType type)
        {
            // Normalizing keeps only the direction, so everything lies in a ring 14 to 30 from the
            // origin and none of it nearer.
            var place = Vector2.Normalize(Dice.InCircle()) * Dice.Range(14f, 30);
            foreach (var resource in sea.SpawnResource(type, place, false, false))
            {
                resource.Setup();
                return resource;
            }

            throw new InvalidOperationException($"The sea has no {type}.");
        }
    }
}
