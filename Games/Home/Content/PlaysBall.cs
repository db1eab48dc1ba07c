namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Whoever stands about with his pet beside him rolls it a ball, and it pushes it back. In the air it would fly past his own face.</summary>
internal sealed class PlaysBall : Component
{
    private const float Waits = .7f, Still = .3f, PerSecond = 8, LooksEvery = .5f, Gone = .02f;

    /// <summary>So far from each other they play.</summary>
    private const float Near = .9f, Far = 3;

    /// <summary>One way.</summary>
    private const float Seconds = .9f;

    /// <summary>Across the ball, and from each of them to where it turns.</summary>
    private const float Size = .28f, Reach = .33f;

    /// <summary>Degrees by which he lifts his leg to kick.</summary>
    private const float Kick = 32;

    private readonly SceneObject ball = new("Toy Ball", scale: 0) { Play.PlainBall.Drawn(Palette.Red), new ContactShade { Radius = .5f, Floor = 0 } };
    private PetBehaviour? pet;
    private Transform? leg;
    private Vector3 place;
    private float standsFor, share, flight, nextLook;
    private int side;

    public required PlayerCharacterEngine Walk { get; init; }

    protected override void OnCreated() => Object.Add(ball);

    protected override void OnLateUpdate()
    {
        bool stands = Vector3.Distance(place, Transform.Position) <= Still * Clock.Delta && !Walk.IsResting;
        place = Transform.Position;
        standsFor = stands ? standsFor + Clock.Delta : 0;
        share = share.Nearing(standsFor > Waits && HasCompany() ? 1 : 0, PerSecond);
        if (share < Gone || pet == null)
        {
            (leg, flight, share) = (null, 0, 0);
            ball.Transform.LocalScale = default;
            return;
        }

        if (leg == null && !ChooseLeg(pet.Transform.Position)) return;
        flight = (flight + Clock.Delta / Seconds) % 2;
        float way = flight < 1 ? flight : 2 - flight;
        var kicking = Angles3.ToRotation(0, 0, side * Kick * MathF.Max(0, 1 - 4 * way));
        leg!.LocalRotation = Quaternion.Slerp(leg.LocalRotation, kicking, share);
        var reach = Vector3.Normalize((pet.Transform.Position - place) with { Y = 0 }) * Reach;
        ball.Transform.LocalScale = new(Size * share);
        ball.Transform.Position = Vector3.Lerp(place + reach, pet.Transform.Position - reach, way);
    }

    private bool HasCompany()
    {
        if (pet == null && Clock.Time >= nextLook) (pet, nextLook) = (Scenes.Find<PetBehaviour>(), Clock.Time + LooksEvery);
        return pet != null && !pet.HasSpot && !pet.IsBusy && Vector3.Distance(pet.Transform.Position, place) is > Near and < Far;
    }

    /// <summary>The one on the pet's side.</summary>
    private bool ChooseLeg(Vector3 goal)
    {
        if (Object.FindDeep("Leg.L") is not { } left || Object.FindDeep("Leg.R") is not { } right) return false;
        side = Vector3.Distance(left.Transform.Position, goal) < Vector3.Distance(right.Transform.Position, goal) ? -1 : 1;
        leg = (side < 0 ? left : right).Transform;
        return true;
    }
}
