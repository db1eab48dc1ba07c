/*
 * Builds a cube figure with a sad face that starts at scale 0 and is shown when the engine turns a
 * block away. The event handler only stores that block's colour and the time until which the
 * figure stays; OnUpdate compares the clock with it, eases the scale, and lets the figure go early
 * once the game is over.
 */
namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who found no place is seen beside those who have one, as long as that is said.</summary>
internal sealed class LeftOver : Component
{
    private const float Pace = 12, Gone = .05f, Shakes = 24, ShakePace = 9;

    private float until, share;

    public required float Seconds { get; init; }
    public required CubeClogEngine Engine { get; init; }
    public required MeshRenderer Body { get; init; }

    public static SceneObject Build(CubeClogEngine engine, Vector3 place, float seconds)
    {
        var body = CubeFolk.Person.Drawn();
        return new("Left Over", place, scale: 0)
        {
            new LeftOver { Engine = engine, Seconds = seconds, Body = body }, new ContactShade { Radius = .52f }, body, CubeArms.Of(body),
            WorldPanel.With("Mood", new Image { Sprite = "Sad", Shadow = .35f }, new(70, 70), new(0, 1.12f, 0)),
        };
    }

    /// <summary>
    /// A further event while he is shown moves the end on and recolours him.
    /// </summary>
    protected override void OnCreated() =>
        Engine.TurnedAway += block => (Body.Colour, until) = (block.GetColor((int)block.Type), Clock.Time + Seconds);

    protected override void OnUpdate()
    {
        share = share.Nearing(Clock.Time < until && !Engine.IsOver ? 1 : 0, Pace);
        Transform.LocalScale = new(share < Gone ? 0 : share);
        Transform.LocalAngles = new(-13, 180 + Shakes * MathF.Sin(Clock.Time * ShakePace), 0);
    }
}
