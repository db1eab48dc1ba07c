/*
 * Gives a floating resource the looks and behaviour of a person, by overriding the hooks that
 * ResourceBehaviour calls. A throw runs OnRespawn, OnRespawnHitWater and OnSurfaced in that order,
 * and the last starts a chain of swimming strokes that lasts until his tweens are killed. The
 * ready flag is shared with the waypoint target: it turns true on spawning or being thrown, and
 * false on pickup.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>Somebody at sea: sits, rows, is thrown into the water, calls for help. How he swims is in the other file.</summary>
public sealed partial class CharacterResourceBehaviour : ResourceBehaviour, ICharacterResource
{
    private const string ANIM_BOOL_DEAD = "Dead", ANIM_BOOL_HARVESTING = "harvesting";
    private const string ANIM_TRIGGER_SWIM = "Swim", ANIM_TRIGGER_RESET = "Reset", ANIM_TRIGGER_SLIDE = "Slide";
    private const string HAT_SLOT = "Prop Slot";
    private const float ISLAND_JUMP_HEIGHT = 3, ISLAND_JUMP_SECONDS = 0.5f;

    /// <summary>So much darker than the clothes the line around them is.</summary>
    private const byte OUTLINE_SHADE = 102;

    public required Material _mainCharacterMaterial;

    /// <summary>The clothes, and the line around all of the figure.</summary>
    public required Coat _outline;

    public required Animator _animator;
    public required Template _splashEffect;
    public required WaypointGuideTarget _waypointGuideTarget;

    private readonly ReactiveProperty<bool> _isReadyToBeRescued = new(false);
    private bool _isMainCharacter;

    public bool IsMainCharacter => _isMainCharacter;
    public IWaypointGuideTarget WaypointTarget => _waypointGuideTarget;

    public void Setup(Option<IRaft> playerRaft, Option<Rect> levelArea) => (_playerRaft, _levelArea) = (playerRaft, levelArea);

    public void JumpToIsland(IHomeIsland island)
    {
        Transform.KillTweens();
        Object.SetParent(island.JumpPoint.Object);
        // Landing destroys him; ResourceController drops him from its list when it next spawns a
        // person.
        Transform.TweenJump(island.JumpPoint.Position, ISLAND_JUMP_HEIGHT, ISLAND_JUMP_SECONDS).OnComplete(Object.Destroy);
    }

    public void SetAsMainCharacter()
    {
        _isMainCharacter = true;
        // Only the clothes change here. The line around them follows in SetCharacterMaterial,
        // which RaftPiece calls once he has landed on his seat.
        _outline.Colour = _mainCharacterMaterial.Colour;
    }

    public void SetCharacterMaterial(Material material)
    {
        // The main character keeps his own colour on whatever raft he sits, but his outline is
        // still worked out below.
        if (!_isMainCharacter) _outline.Colour = material.Colour;
        // Clothes without a colour count as white, which gives an outline of 255 - 102 = 153 in
        // each channel, alpha included.
        var clothes = _outline.Colour ?? Rgba.White;
        _outline.OutlineColour = new(Darken(clothes.R), Darken(clothes.G), Darken(clothes.B), Darken(clothes.A));
    }

    public void StartRowingAtAngle(float angle)
    {
        Transform.Angles = new(0, angle, 0);
        StartRowingAnimation();
    }

    public void AttachCurrentHat(IHatsController hatsController) =>
        hatsController.AttachCurrentHatToObject(Transform, HAT_SLOT, DestroyToken).Forget();

    public void SwimAnimation() => _animator.Trigger(ANIM_TRIGGER_SWIM);

    public void IdleAnimation() => _animator.Trigger(ANIM_TRIGGER_RESET);

    public void SitAnimation() => _animator.Trigger(ANIM_TRIGGER_SLIDE);

    public void StartRowingAnimation() => _animator.Set(ANIM_BOOL_HARVESTING, true);

    public void StopRowingAnimation() => _animator.Set(ANIM_BOOL_HARVESTING, false);

    protected override void OnCreated() => _waypointGuideTarget.Setup(_isReadyToBeRescued);

    protected override void OnSpawn()
    {
        SwimAnimation();
        _isReadyToBeRescued.Value = true;
    }

    protected override void OnRespawn()
    {
        StopRowingAnimation();
        // This stays set through the flight, until OnRespawnHitWater clears it.
        _animator.Set(ANIM_BOOL_DEAD, true);
        _isReadyToBeRescued.Value = true;
    }

    protected override void OnRespawnHitWater()
    {
        _splashEffect.Create(Transform.Position, Quaternion.Identity);
        _animator.Set(ANIM_BOOL_DEAD, false);
        SwimAnimation();
    }

    protected override void OnSurfaced(Vector3 direction) => FindTargetAndStartSwimming(direction);

    protected override void OnPickUp()
    {
        // The base class stops only the dip, so a stroke still under way would carry him off his
        // seat and start the next one. Pickup calls this before RaftPiece begins the jump to the
        // seat, so that jump survives.
        Transform.KillTweens();
        IdleAnimation();
        _isReadyToBeRescued.Value = false;
    }

    /// <summary>
    /// The subtraction is done in int and stopped at 0: 80 - 102 = -22 would otherwise wrap to 234
    /// in the cast.
    /// </summary>
    private static byte Darken(byte value) => (byte)Math.Max(value - OUTLINE_SHADE, 0);
}
