/*
 * Heals a hurt entity by hearts while the player is within reach. An update that passes all the
 * checks sends one heart from above the player, and health is added only when that heart arrives
 * at the crown over the pet. OnStarted has to come first, since it finds the player and ties the
 * arrival to GetBetter.
 */
namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A hurt pet gets well beside the player: heart by heart, and slower while it fights.</summary>
public sealed class CaredFor : Component
{
    public const float Reach = 4.8f;

    private const float Pause = .7f, AtRest = 9, Fighting = 18, Hands = 1.9f;

    /// <summary>Where the hearts go: over its ears, and not into its face.</summary>
    private const float Crown = 2.2f;

    private static readonly ParticleStyle Hearts = new()
    {
        Mesh = Treasure.Heart, Colours = [Palette.Pink, Palette.Red], Size = .75f, SizeSpread = .15f, Speed = 2.6f, Spread = 30,
        Gravity = 0, Spin = 0, Glow = .5f, FreeFlight = .25f, Homing = .45f,
    };

    private readonly Particles _hearts = new() { Style = Hearts };
    private Transform _player = null!;
    private float _next;

    public required Entity Entity { get; init; }

    protected override void OnStarted()
    {
        _player = Scenes.Find<PetEngine>()!.PlayerTransform;
        var crown = new SceneObject("Crown", new Vector3(0, Crown, 0));
        Object.Add(crown);
        _hearts.Attractor = crown.Transform;
        _hearts.Arrived += GetBetter;
        Object.Add(new SceneObject("Hearts") { _hearts });
    }

    protected override void OnUpdate()
    {
        // No heart starts at zero health or at a full share, but one already in flight still
        // lands.
        if (Entity._health <= 0 || Entity.Share >= 1 || Clock.Time < _next || Vector3.Distance(_player.Position, Transform.Position) > Reach) return;
        _next = Clock.Time + Pause;
        _hearts.Transform.Position = _player.Position + Vector3.UnitY * Hands;
        _hearts.Emit(1);
    }

    /// <summary>
    /// Worth 18 while the pet has a target and 9 otherwise, judged when the heart lands, not when
    /// it is sent.
    /// </summary>
    private void GetBetter() => Entity.Heal(Entity.Pet != null && Entity.Pet.AttackTarget != null ? Fighting : AtRest);
}
