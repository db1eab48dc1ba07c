namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Come over to whoever is in the pool, on the side from which we look at him: there the water would be bare.</summary>
internal sealed class DuckFamily : Component
{
    private const float Surface = .3f, Pace = 3, Arrives = 2;

    /// <summary>To the side, from him towards us, and how large.</summary>
    private static readonly (float Aside, float Before, float Size)[] Ducks =
        [(-.85f, 2.75f, .72f), (.05f, 2.8f, .4f), (.6f, 3.2f, .38f), (1.15f, 2.6f, .42f), (-.25f, 3.5f, .38f)];

    private bool isHere;

    public required Slider Racer { get; init; }

    public static SceneObject Build(Slider racer)
    {
        var family = new SceneObject("Ducks", scale: 0) { new DuckFamily { Racer = racer } };
        for (int i = 0; i < Ducks.Length; i++)
            family.Add(new SceneObject("Duck", new Vector3(Ducks[i].Aside, 0, Ducks[i].Before), new(0, 135 + i * 47 % 90, 0), Ducks[i].Size)
            {
                BathToys.Duck.Drawn(), new Afloat { Liveliness = 2 },
            });
        return family;
    }

    protected override void OnLateUpdate()
    {
        if (!Racer.IsFinishing || !isHere && Racer.CharacterWorldPosition.Y > Surface) return;
        var place = Racer.CharacterWorldPosition with { Y = 0 };
        var toUs = Vector3.Normalize((Stage.Current.Camera.Position - place) with { Y = 0 });
        Transform.Position = isHere ? Transform.Position.Nearing(place, Pace) : place + toUs * Arrives;
        Transform.Rotation = Angles3.Look(toUs);
        Transform.LocalScale = Vector3.One;
        isHere = true;
    }
}
