namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Spots of coloured light that wander over the boards around the racers.</summary>
internal sealed class DiscoLights : Component
{
    private const int Spots = 12;
    private const float Pace = .35f, Radius = .75f;

    /// <summary>Half of the room that they share, and where it lies from the player.</summary>
    private static readonly Vector3 Reach = new(4.4f, 0, 9), Middle = new(0, .01f, 4);

    private static readonly Rgba[] Lights = [.. Lanes.Colours, 0xFFE27A];

    private readonly Transform[] spots = new Transform[Spots];

    public required Transform View { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < Spots; i++)
        {
            var light = Lights[i % Lights.Length];
            var spot = new SceneObject("Spot") { new ContactShade { Radius = Radius, Colour = new(light.R, light.G, light.B, 120) } };
            Object.Add(spot);
            spots[i] = spot.Transform;
        }
    }

    /// <summary>Each on a loop of its own, so that they never march in step.</summary>
    protected override void OnUpdate()
    {
        var middle = View.Position + Middle;
        for (int i = 0; i < Spots; i++)
        {
            float turn = Clock.Time * Pace + i * MathF.Tau / Spots;
            spots[i].Position = middle + Reach * new Vector3(MathF.Sin(turn * (1 + i % 3) + i), 1, MathF.Cos(turn + i * 2));
        }
    }
}
