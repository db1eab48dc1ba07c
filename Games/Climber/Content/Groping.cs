namespace Quandrel.Climbing;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows which hand is free, and whether it would hold if it grasped now: large and green over good ice, and red over all else.</summary>
public sealed class Groping : Component
{
    private const float Wide = 1.45f, Soft = 22;

    private static readonly Rgba Good = Palette.Leaf, Bad = 0xD81E3F;

    private float size = 1;

    public required global::Climber Climber { get; init; }
    public required Transform Hand { get; init; }
    public required MeshRenderer Skin { get; init; }
    public required Rgba Colour { get; init; }

    protected override void OnLateUpdate()
    {
        bool isFree = Climber.NextPoint == Hand && !Climber.Dead;
        bool isGood = !isFree || global::Climber.Feel(Hand.Position, out var wall) && wall != null && wall.Climbable;
        size = size.Nearing(isFree && isGood ? Wide : 1, Soft);
        Transform.LocalScale = new(size);
        Skin.Colour = !isFree ? Colour : isGood ? Good : Bad;
    }
}
