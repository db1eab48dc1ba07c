/*
 * Carries a racer's bricks from the ground to the stairs. Touch is the way in for contacts: it
 * picks up bricks for everybody, but builds only for the player. A rival is driven by MainLoop,
 * which Activate starts; it walks to bricks, which Touch then picks up, and builds by calling
 * BuildSlot itself. Both ways share Blocks, a stack whose last brick is spent first.
 */
namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Collects bricks of the own colour on the back and spends them, one by one, on the own steps. Rivals do it by themselves.</summary>
public sealed class BrickDerbyCharacter : CourseRival
{
    private const float JumpHeight = 2, PunchSeconds = .3f, Near = .1f, NearSlot = 1, SlotPause = .15f;
    private static readonly Vector3 Punch = new(.1f);

    public Animator? _animator;

    /// <summary>Where the load begins.</summary>
    public required Transform _blockSlot;
    public float _blockStackOffset = .5f;

    /// <summary>What is carried, from below.</summary>
    public List<Block> Blocks = [];
    public int _nPCBlocksToPickup = 5;
    public float _pickUpTime = .5f, _buildTime = .3f;

    /// <summary>
    /// Both lists are filled by Activate and are null before it; MainLoop relies on them.
    /// </summary>
    private List<Block>? _levelBlocks;
    private List<BuildZone>? _levelBuildZones;
    private BuildZone? _buildZone;

    /// <summary>On which a rival builds, or has built last.</summary>
    public BuildZone? Zone => _buildZone;

    protected override Animator? Legs => _animator;

    public override void Activate()
    {
        // Bricks already on the back are left out, or a rival would walk after his own load. The
        // list is a snapshot: bricks that appear later are not sought, though Touch still takes
        // them.
        _levelBlocks = Scenes.FindAll<Block>().FindAll(block => block.IdIndex == _idIndex && !Blocks.Contains(block));
        _levelBuildZones = Scenes.FindAll<BuildZone>().FindAll(zone => zone.IdIndex == _idIndex);
        Loop.Start(MainLoop);
    }

    /// <summary>Stops where it is, for whatever else the scene has in mind.</summary>
    public void Deactivate() => Loop.Stop();

    /// <summary>Stays where it is for good.</summary>
    public void Rest()
    {
        Deactivate();
        Stand(true);
    }

    /// <summary>Something has come into reach.</summary>
    public void Touch(Collider other)
    {
        if (other.Object.TryGet<Block>(out var block))
        {
            if (block.IdIndex == _idIndex && !Blocks.Contains(block)) PickUp(block, other);
        }
        else if (!_isNPC && Blocks.Count > 0 && other.Object.TryGet<BuildSlot>(out var slot) && !slot.IsBuilt && IsOwn(slot))
        {
            BuildSlot(slot);
        }
    }

    /// <summary>
    /// Needs at least one brick, which both callers check. The step carries at once, while the
    /// brick is still on its way.
    /// </summary>
    public void BuildSlot(BuildSlot slot)
    {
        // The slot's own trigger goes off, so that it is not touched again; the collider one walks
        // on is a separate one.
        if (slot.Get<Collider>() is { } collider) collider.Enabled = false;
        // The topmost brick goes first, so the heights of those below stay right.
        var block = Blocks[^1];
        Blocks.RemoveAt(Blocks.Count - 1);
        var place = block.Transform;
        // The brick may still be jumping onto the back, and that movement would pull against the
        // new one.
        place.KillTweens();
        block.Object.SetParent(slot.Object);
        place.LocalScale = Vector3.One;
        slot.Build();
        block.AnimateColor();
        Tweens.Sequence().Append(place.TweenLocalJump(Vector3.Zero, JumpHeight, _buildTime)).Join(place.TweenRotate(Vector3.Zero,
            _buildTime)).Join(place.TweenScale(slot.BuildScale, _buildTime))
            .Append(place.TweenPunchScale(Punch, PunchSeconds, vibrato: 1, elasticity: 1)).For(place);
    }

    /// <summary>Sets out with it.</summary>
    public void Bring(Block block)
    {
        Blocks.Add(block);
        // No longer to be touched once it is carried.
        block.Object.Require<Collider>().Enabled = false;
        block.Object.SetParent(_blockSlot.Object);
        (block.Transform.LocalPosition, block.Transform.LocalRotation) = (new(0, _blockStackOffset * Blocks.Count, 0), Quaternion.Identity);
    }

    /// <summary>
    /// A slot outside any zone belongs to everybody.
    /// </summary>
    private bool IsOwn(BuildSlot slot) => slot.Object.GetInParents<BuildZone>() is not { } zone || zone.IdIndex == _idIndex;

    private void PickUp(Block block, Collider collider)
    {
        _levelBlocks?.Remove(block);
        // Added before the height is worked out, so the first brick lands at .5 and the third at
        // 1.5 with the default offset.
        Blocks.Add(block);
        block.Object.SetParent(_blockSlot.Object);
        collider.Enabled = false;
        var place = block.Transform;
        Tweens.Sequence().Append(place.TweenLocalJump(new(0, _blockStackOffset * Blocks.Count, 0), JumpHeight,
            _pickUpTime)).Join(place.TweenLocalRotate(Vector3.Zero, _pickUpTime))
            .Append(place.TweenPunchScale(Punch, PunchSeconds, vibrato: 1, elasticity: 1)).For(place);
    }

    private async Task MainLoop(CancellationToken ct)
    {
        while (true)
        {
            // Gathers until five are carried or no listed brick is left, then builds. Waiting a
            // frame in each round keeps the loop from spinning when there is nothing to do.
            if (_levelBlocks!.Count > 0 && Blocks.Count < _nPCBlocksToPickup) await GoToNearestBlock(ct);
            else if (_levelBuildZones!.Count > 0) await GoToNearestBuildZone(ct);
            await Wait.NextFrame(ct);
        }
    }

    private async Task GoToNearestBlock(CancellationToken ct)
    {
        // The walk itself takes nothing; Touch does when the brick is reached, and strikes it off
        // the list. If it was not taken, the next round tries again.
        if (Nearest(_levelBlocks!, static block => block.Transform.Position) is { } block) await MoveTo(block.Transform.Position, Near, ct);
    }

    private async Task GoToNearestBuildZone(CancellationToken ct)
    {
        // Finished rows are dropped here, so a rival with several zones moves on to the next.
        _levelBuildZones!.RemoveAll(static zone => !zone.IsAlive);
        if (Nearest(_levelBuildZones, static zone => zone.GetStartPoint()) is not { } zone) return;
        await MoveTo(zone.GetStartPoint(), Near, ct);
        _buildZone = zone;
        while (Blocks.Count > 0 && Nearest(zone.BuildSlots, static slot => slot.Transform.Position) is { } slot)
        {
            await MoveTo(slot.Transform.Position, NearSlot, ct);
            // Taken off before building, so that the next search finds another slot; when the last
            // one goes, the zone is no longer alive.
            zone.BuildSlots.Remove(slot);
            BuildSlot(slot);
            await Wait.Seconds(SlotPause, ct);
            await Wait.NextFrame(ct);
        }
    }
}
