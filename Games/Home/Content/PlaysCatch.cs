/*
 * Lets a player who stands still near his pet play catch with it, worked out anew in each late
 * update. Standing long enough in company raises share towards 1, anything else lowers it, and
 * share governs both the ball's size and how far the arm follows. Meanwhile flight carries the
 * ball from hand to nose and back. The arm is chosen once and kept until share has faded.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Whoever stands about with his pet beside him throws it a ball, which comes back off its nose.</summary>
internal sealed class PlaysCatch : Component
{
    private const float Waits = .7f, Still = .3f, PerSecond = 8, LooksEvery = .5f, Gone = .02f;

    /// <summary>So far from each other they play.</summary>
    private const float Near = .9f, Far = 3;

    /// <summary>One way, and how high the ball flies over the straight one.</summary>
    private const float Seconds = .7f, High = .8f;

    private const float Size = .34f, Nose = .72f;

    /// <summary>Degrees by which he lifts his arm, and by how much more to throw.</summary>
    private const float Lifted = 62, Swing = 40;

    private readonly SceneObject ball = new("Toy Ball", scale: 0) { Play.PlainBall.Drawn(Palette.Red), new ContactShade { Radius = .5f, Floor = 0 } };
    private PetBehaviour? pet;
    private Transform? arm, hand;
    private Vector3 place;
    private float standsFor, share, flight, nextLook;
    private int side;

    public required PlayerCharacterEngine Walk { get; init; }

    protected override void OnCreated() => Object.Add(ball);

    protected override void OnLateUpdate()
    {
        // Still is a speed: at 60 frames a second he may shift by .005 and yet counts as standing.
        bool stands = Vector3.Distance(place, Transform.Position) <= Still * Clock.Delta && !Walk.IsResting;
        place = Transform.Position;
        standsFor = stands ? standsFor + Clock.Delta : 0;
        // HasCompany is asked only once he has stood long enough, so nobody searches for a pet
        // while he walks.
        share = share.Nearing(standsFor > Waits && HasCompany() ? 1 : 0, PerSecond);
        // With the arm forgotten, the next game chooses one anew, for wherever the pet is by then.
        if (share < Gone || pet == null)
        {
            (arm, flight, share) = (null, 0, 0);
            ball.Transform.LocalScale = default;
            return;
        }

        if (arm == null && !RaiseHand(pet.Transform.Position)) return;
        // Runs from 0 to 2, out and back: at 1.3 the ball is returning, with way at .7.
        flight = (flight + Clock.Delta / Seconds) % 2;
        float way = flight < 1 ? flight : 2 - flight;
        // 102 degrees at the hand, down to 62 from a third of the way on.
        var held = Angles3.ToRotation(0, 0, side * (Lifted + Swing * MathF.Max(0, 1 - 3 * way)));
        arm!.LocalRotation = Quaternion.Slerp(arm.LocalRotation, held, share);
        ball.Transform.LocalScale = new(Size * share);
        // Read after the arm has turned, so the ball leaves the raised hand. The arc adds 0 at
        // both ends and .8 halfway.
        ball.Transform.Position = Vector3.Lerp(hand!.Position, pet.Transform.Position + Vector3.UnitY * Nose, way)
            + Vector3.UnitY * (4 * way * (1 - way) * High);
    }

    private bool HasCompany()
    {
        if (pet == null && Clock.Time >= nextLook) (pet, nextLook) = (Scenes.Find<PetBehaviour>(), Clock.Time + LooksEvery);
        return pet != null && !pet.HasSpot && !pet.IsBusy && Vector3.Distance(pet.Transform.Position, place) is > Near and < Far;
    }

    /// <summary>The one on the pet's side.</summary>
    private bool RaiseHand(Vector3 goal)
    {
        if (Object.FindDeep("Slot.L") is not { } left || Object.FindDeep("Slot.R") is not { } right) return false;
        // At equal distance the right hand is taken.
        side = Vector3.Distance(left.Transform.Position, goal) < Vector3.Distance(right.Transform.Position, goal) ? -1 : 1;
        hand = (side < 0 ? left : right).Transform;
        arm = hand.Parent;
        return true;
    }
}
