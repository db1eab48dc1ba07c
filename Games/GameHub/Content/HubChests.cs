/*
 * Builds the places where a chest can stand, and the chest itself. Slot sets up podium, basket,
 * trigger and camera and hands ChestSlotBehaviour what it needs of them, along with Chest as the
 * method that makes a chest. Chest joins two animators: Moves runs the states of its body, and
 * Arriving the strike of light when it comes. Clips find what they move by names such as
 * "Body/Chest/Lid", so whoever renames an object has to change its clips too.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.GameHub.House.Chests;
using Quandrel.Runtime;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>The places where chests wait, and how chests behave there.</summary>
public static class HubChests
{
    /// <summary>From chest to chest: one stands at one of them only.</summary>
    public const float Apart = 1.35f;

    /// <summary>
    /// ReachToFront is how far a slot's trigger stretches towards -Z; Foot lifts the chest's
    /// container above the floor, onto the podium.
    /// </summary>
    private const float Foot = .09f, ShotDistance = 11, ReachToFront = 1.5f, BasketSize = 1.25f;

    /// <summary>Who naps where no chest is. The last place lies at the edge of the view, where only half of somebody would be seen.</summary>
    private static readonly PetKind?[] Nappers = [Pets.Cat, Pets.Panda, null];

    private static readonly ParticleStyle
        Lightning = new()
        {
            Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.White], Glow = 1, Size = .2f, Speed = 6, Spread = 80, Radius = .3f,
            Gravity = 6, Life = .8f,
        },
        Cloud = new()
        {
            Mesh = Play.PlainBall, Colours = [Palette.White, Palette.VioletLight], Size = .3f, Growth = .1f, Speed = 3, Spread = 90, Radius = .3f,
            Gravity = 0, Drag = 3, Life = .6f,
        };

    /// <summary>Sleeps, ticks while its time runs, hops when it is due, bursts open and is gone.</summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Idle", new Clip("Idle", 2, loops: true).Scale("Body", [(0, 1), (.5f, 1.02f), (1, 1)]))
        .Add("Timer", new Clip("Timer", 1, loops: true)
            .Turn("Body", [(0, default), (.1f, new(0, 0, 4)), (.2f, new(0, 0, -4)), (.3f, default), (1, default)]))
        .Add("Ready", new Clip("Ready", 1.1f, loops: true)
            .Move("Body", [(0, default), (.2f, new(0, .32f, 0)), (.4f, default), (.52f, new(0, .12f, 0)), (.62f, default), (1, default)])
            .Turn("Body/Chest/Lid", [(0, default), (.42f, new(26, 0, 0)), (.6f, default), (1, default)]))
        .Add("Opening", new Clip("Opening", .9f)
            .Scale("Body", [(0, Vector3.One), (.45f, new(1.14f, .72f, 1.14f)), (.6f, new(.9f, 1.2f, .9f)), (.8f, Vector3.One)])
            .Turn("Body/Chest/Lid", [(0, default), (.5f, default), (.65f, new(118, 0, 0)), (.8f, new(104, 0, 0)), (1, new(110, 0, 0))]))
        .Add("Leaving", new Clip("Leaving", .3f).Scale("Body", [(0, 1), (.3f, 1.2f), (1, 0)]))
        .Go("Idle", "Timer", When.Trigger("ActivateTimer")).Go("Timer", "Ready", When.Trigger("Ready")).Go("Ready", "Opening", When.Trigger("Open"))
        .Go("Opening", "Timer", When.Trigger("ActivateTimer")).Go("Opening", "Idle", When.Trigger("CancelOpening"))
        .Go("Opening", "Leaving", When.Trigger("Close"))
        .Go("Ready", "Timer", When.Trigger("ActivateTimer")).Go("Ready", "Leaving", When.Trigger("Close"))
        .Go("Timer", "Leaving", When.Trigger("Close"));

    /// <summary>
    /// Key times are shares of the clip. The strike shoots to full height by .15, which is .12 of
    /// the .8 the clip lasts, stands until .3 and has thinned to nothing at .5. The last key holds
    /// that zero width, so it stays unseen to the end.
    /// </summary>
    private static readonly StateTable Arriving = new StateTable().Add("There").AddTriggered("Spawn", new Clip("Spawn", .8f)
        .Scale("Strike", [(0, new(1, 0, 1)), (.15f, Vector3.One), (.3f, Vector3.One), (.5f, new(0, 1, 0)), (1, new(0, 1, 0))]));

    private static readonly MeshRecipe Strike = new("Hub Chest Strike", 200, static () => Kit.Cone(.1f, .32f, 7, .02f, 12).Paint(0xFFF3A8).Glow(1));

    /// <summary>
    /// number picks from Nappers, so it has to be 0, 1 or 2; at 2 the basket stays without a pet.
    /// </summary>
    public static SceneObject Slot(int number, Vector3 place)
    {
        var container = new SceneObject("Chest Place", position: new(0, Foot, 0));
        SceneObject podium = new("Podium") { GroundMeshes.Podium.Drawn(), new ContactShade { Radius = .8f } }, basket = Basket(Nappers[number]);
        var trigger = new PlayerColliderTriggerBehaviour();
        // From so high above that whoever stands before the chest does not hide it.
        var shot = Shot("Chest Camera", new(0, .6f, 0), ShotDistance, height: 60);
        // The trigger is Apart wide, so those of neighbours at that distance meet but don't
        // overlap. Its depth is 1.5 + .5 = 2 and its centre (.5 - 1.5) / 2 = -.5, so it reaches
        // from z = -1.5 before the chest to .5 behind its middle.
        return new SceneObject($"Chest Slot {number}", position: place)
        {
            podium, basket, new Napping { _chestPlace = container, _podium = podium, _basket = basket }, container, shot,
            new BoxCollider { Size = new(Apart, 2, ReachToFront + .5f), Centre = new(0, 1, (.5f - ReachToFront) / 2), IsTrigger = true }, trigger,
            new ChestSlotBehaviour
            {
                _chestTemplate = new(Chest), _chestContainer = container.Transform, _focusCamera = shot.Require<VirtualCamera>(),
                _playerColliderTrigger = trigger,
                _spawnClip = SoundBook.Reveal, _openClip = SoundBook.ChestOpening, _moveCameraClip = SoundBook.Whoosh,
                _chestDisappearClip = SoundBook.Vanish,
            },
        };
    }

    /// <summary>
    /// Gives back a bare object when nobody naps, not null, because Slot adds a basket and hands it
    /// to Napping in any case.
    /// </summary>
    private static SceneObject Basket(PetKind? napper)
    {
        var basket = new SceneObject("Basket", scale: BasketSize);
        if (napper is null) return basket;
        var pet = Pet.Create(napper);
        pet.Transform.LocalPosition = new(0, .1f, 0);
        pet.Add(new ClipPlayer(PetClips.Sleep) { PlaysAtOnce = true });
        // The turn is on the bed, so basket and pet turn together. The scale of the object around
        // it reaches both: the pet's height of .1 becomes .125.
        basket.Add(new SceneObject("Bed", Vector3.Zero, new(0, 150, 0))
        {
            new MakesRoom(), Art.Home.Basket.Drawn(), new ContactShade { Radius = .7f }, pet,
        });
        return basket;
    }

    /// <summary>
    /// Each call makes animators and effects of its own, so two chests share only the state tables
    /// and particle styles.
    /// </summary>
    private static SceneObject Chest()
    {
        var animator = new Animator(Moves);
        // Sits on the child "Arrival", since its clip looks for "Strike" beneath it, and apart
        // from the other animator, so that arriving doesn't change the state that Moves is in.
        var arrival = new Animator(Arriving);
        // Inactive at first, or the spike would stand there at full size before "Spawn" has
        // played.
        var strike = new SceneObject("Strike", active: false) { Airy(Strike) };
        var burst = new SceneObject("Burst") { new Particles { Style = Lightning, Burst = 30 } };
        var effect = new ChestSpawnEffectBehavior { _animator = arrival, _tallStrikeEffect = strike, _burstEffect = burst };
        return new SceneObject("Chest")
        {
            Solid(0, 0, .8f, .7f),       // an empty place is walked over
            new SceneObject("Body") { Chests.Common.Create() }, animator, new SceneObject("Arrival") { arrival, effect, strike, burst },
            new ChestBehaviour
            {
                _animator = animator,
                _disappearEffect = new(static () => new SceneObject("Cloud") { new Particles { Style = Cloud, Burst = 24, IsPassing = true } }),
                _chestSpawnEffectBehavior = effect,
            },
        };
    }
}
