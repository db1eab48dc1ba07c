namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Sees the train from the middle of the board: there is land before it then, and not the bare cliff.</summary>
internal sealed class InnerSide : Component
{
    private const float Aside = 64, Ahead = .55f, Edge = 1.2f, Pace = 2.6f, Alone = 5.6f, PerCar = 1.15f, Longest = 3;

    private float side = -1;

    public required CloseUp View { get; init; }
    public required Train Train { get; init; }

    protected override void OnStarted() => Turn(side);

    protected override void OnUpdate()
    {
        float x = Train.Transform.Position.X;
        if (Train.grid.levelName == CellGrid.STATION) side = -1;        // on the other one stands the house
        else if (MathF.Abs(x) > Edge) side = MathF.Sign(x);
        Turn((View.Heading / Aside).Nearing(side, Pace));
    }

    private void Turn(float share) => (View.Heading, View.Aim, View.Distance) = (share * Aside, new(-share * Ahead, 1.05f, .1f),
        View.Distance.Nearing(Alone + MathF.Min(Train.gm.TrainCars.Count, Longest) * PerCar, Pace));
}
