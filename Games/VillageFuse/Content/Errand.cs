namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Carries boards from one place to another, goes in there, and comes with the next ones.</summary>
internal sealed class Errand : Component
{
    private const float Speed = .42f, AtEnds = .12f;

    /// <summary>He walks across the picture, and his face is seen nevertheless.</summary>
    private const float TurnedToUs = 35;

    public required Vector3 From { get; init; }
    public required Vector3 To { get; init; }
    public required float Size { get; init; }

    /// <param name="from">Both ends lie beside each other as we see them.</param>
    public static SceneObject Build(Outfit outfit, float size, Vector3 from, Vector3 to)
    {
        var figure = PlainFigure.Create(outfit, "Carrier");
        figure.Add(new ClipPlayer(FigureClips.CarryWalk) { PlaysAtOnce = true });
        figure.Add(new SceneObject("Boards", new Vector3(0, .5f, .5f), new(0, 8, 0), .8f) { Woodwork.Boards.Drawn() });
        float heading = to.X > from.X ? 90 + TurnedToUs : -90 - TurnedToUs;
        return new("Errand", from, new(0, heading, 0), size) { new Errand { From = from, To = to, Size = size }, figure };
    }

    protected override void OnUpdate()
    {
        float way = Clock.Time * Speed / Vector3.Distance(From, To) % 1;
        Transform.LocalPosition = Vector3.Lerp(From, To, way);
        Transform.LocalScale = new(Size * Math.Clamp(MathF.Min(way, 1 - way) / AtEnds, 0, 1));
    }
}
