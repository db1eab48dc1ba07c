namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Come over to whoever dives into the pool, on the side from which we look at him: there the water would be bare.</summary>
internal sealed class DuckFamily : Component
{
    private const float Near = 6, Pace = 3, Arrives = 2, Appears = 9;

    /// <summary>So far below the middle of the picture they swim, its lower edge being 1, unless they would run into his ring.</summary>
    private const float Lower = .62f, Nearest = 2.4f;

    /// <summary>To the side, towards us, and how large.</summary>
    private static readonly (float Aside, float Before, float Size)[] Ducks =
        [(-1.3f, -.3f, .85f), (.05f, -.1f, .48f), (.8f, .15f, .46f), (1.6f, -.35f, .5f), (-.45f, .35f, .46f)];

    private bool isHere;
    private float size;

    public required Slider Racer { get; init; }

    /// <summary>Nothing else lies on their water.</summary>
    public bool HasRoom { get; set; } = true;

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
        if (!Racer.IsFinishing || !isHere && Racer.CharacterWorldPosition.Y > Near) return;
        var place = Racer.CharacterWorldPosition with { Y = 0 };
        var toUs = Vector3.Normalize((Stage.Current.Camera.Position - place) with { Y = 0 });
        place += toUs * MathF.Max(Nearest, Vector3.Dot(FindBareWater() - place, toUs));
        Transform.Position = isHere ? Transform.Position.Nearing(place, Pace) : place + toUs * Arrives;
        Transform.Rotation = Angles3.Look(toUs);
        Transform.LocalScale = new(size = size.Nearing(HasRoom ? 1 : 0, Appears));
        isHere = true;
    }

    private static Vector3 FindBareWater()
    {
        var eye = Stage.Current.Camera;
        var way = eye.Forward - eye.Up * (Lower * MathF.Tan(eye.FieldOfView * MathF.PI / 360));
        return way.Y < 0 ? eye.Position - way * (eye.Position.Y / way.Y) : eye.Position;
    }
}
