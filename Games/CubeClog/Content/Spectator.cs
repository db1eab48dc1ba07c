namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The emptier the ice, the more of those who are home already look on from behind its far side, and wave.</summary>
internal sealed class Spectator : Component
{
    private const int Seats = 8, Every = 6;
    private const float Apart = .98f, Size = .8f, Pace = 7, Gone = .05f, LeanBack = -18;

    private float share;

    public required CubeClogEngine Engine { get; init; }

    /// <summary>So many have to be home before he comes.</summary>
    public required int After { get; init; }

    public static IEnumerable<SceneObject> Row(CubeClogEngine engine, Vector3 middle)
    {
        var colours = CubePeople.Suits;
        for (int i = 0; i < Seats; i++)
        {
            int seat = i * 3 % Seats;       // they don't come from left to right
            yield return new("Spectator", middle + new Vector3((seat - (Seats - 1) / 2f) * Apart, 0, 0), default, 0)
            {
                new Spectator { Engine = engine, After = (i + 1) * Every }, Cube(colours[i % colours.Length], default, seat * .7f),
            };
        }
    }

    /// <summary>Somebody who hops and waves.</summary>
    public static SceneObject Cube(Rgba colour, Vector3 place, float phase)
    {
        var body = CubeFolk.Person.Drawn(colour);
        return new("Cube", place, new(LeanBack, 180, 0))
        {
            new ContactShade { Radius = .52f, Floor = 0 },
            new SceneObject("Hops") { body, CubeArms.Of(body, waving: 1), new Hopping { Phase = phase } },
        };
    }

    protected override void OnUpdate()
    {
        share = share.Nearing(Engine.Tally.Home >= After ? 1 : 0, Pace);
        Transform.LocalScale = new(share < Gone ? 0 : share * Size);
    }
}
