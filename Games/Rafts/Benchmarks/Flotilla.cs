namespace Quandrel.Benchmarks;

using Quandrel.Rafts;
using Quandrel.Runtime;

/// <summary>A battle between rafts that have had four minutes to grow, in a sea that is as full as it gets.</summary>
internal sealed class Flotilla : GameBenchmark
{
    private const double Limit = 1.5, Minutes = 4;

    public override void Measure(Table table)
    {
        using var house = new PlayedHouse("""{"SessionCount":3}""");
        house.Drive(house.Player.Press("Arcade"));
        house.Drive(house.Player.PickFromList("Rafts"));
        house.Drive(house.Player.Until(static () => Scenes.Find<RaftsEngine>() != null, "the sea"));
        house.Drive(house.Player.Rest(Minutes * 60));
        int blocks = Scenes.FindAll<Raft>().Sum(static raft => raft.Blocks.Count), afloat = Scenes.Find<RaftsEngine>()!.Object.Children.Count;
        table.Add($"A frame among {blocks} blocks of rafts and {afloat} things afloat without drawing", house.MeasureFrame(), Limit, "ms");
    }
}
