/*
 * Runs one heap from its start to the win. OnStarted reads the level from TempDataHolder, has the
 * ui make its counters and spawns the toys. OnUpdate turns the pointer into Touch while it is held
 * and Release when it is let go, and Release sends a toy to the row, sets off a bomb or refuses.
 * The row reports sets to the ui, which calls LevelComplete after the last counter has gone.
 * Happened tells listeners what took place and where.
 */
namespace Quandrel.ShapeTwin;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Legacy;

/// <summary>Picks things out of a heap; three of a kind in the row vanish.</summary>
public sealed partial class ShapeTwinEngine : Component
{
    private const float FaceSeconds = .2f, RefusalSeconds = 1, BlastRadius = 4, BlastForce = 2000;
    private const string Point = "Point";

    /// <summary>A box, by its place and size.</summary>
    public required Transform _spawnAreaTransform;

    /// <summary>The row, from the left.</summary>
    public required ItemSlot[] _itemSlots;

    public required TripleMatchLevels _levels;
    public required ShapeTwinUI _ui;

    /// <summary>Somebody who watches, points and claps.</summary>
    public Animator? _characterAnimator;

    private ItemSet _itemSet = new();
    /// <summary>
    /// The toy under the held finger, null when there is none.
    /// </summary>
    private Item? _selectedItem;
    private int _levelIndex;
    private bool _levelComplete;

    /// <summary>Something has changed in the row or the heap, for those who make it seen and heard.</summary>
    public event Action<Happening, Vector3>? Happened;

    public enum Happening
    {
        Picked,
        Refused,
        Merged,
        Exploded,
    }

    public int LevelIndex => _levelIndex;

    /// <summary>
    /// Stays false when the row is full and the heap lost, so Bather looks for the Lost screen as
    /// well.
    /// </summary>
    public bool IsOver => _levelComplete;

    /// <summary>The next heap; after the last one the first.</summary>
    public void NextLevel()
    {
        Log.Info("Next Level");
        if (_levelIndex == _levels.Levels.Length - 1) Log.Info("Game Complete");
        // After a win this has been done already. It counts from _levelIndex, which stays the
        // same, so doing it twice skips no heap.
        RememberNextLevel();
        ArcadeVisit.Current.BeginAgain();
    }

    /// <summary>Who leaves now goes on with the next one when he comes back.</summary>
    public void LevelComplete()
    {
        // From here on OnUpdate takes no more picks.
        _levelComplete = true;
        RememberNextLevel();
        _ui.LevelComplete();
    }

    /// <summary>What a finger would take there.</summary>
    public static Item? ItemAt(Vector2 position)
    {
        // Buttons and cards come first, so a tap on them does not reach the toy behind.
        if (Input.IsOverElement(position)) return null;
        var ray = Stage.Current.ScreenRay(position);
        return Physics.Raycast(ray.Origin, ray.Direction, out var hit) ? hit.Object.Get<ItemCollider>()?.MyItem : null;
    }

    protected override void OnStarted()
    {
        _levelIndex = TempDataHolder.Instance!.Level;
        var level = _levels.Levels[_levelIndex];
        _itemSet = level.ItemSet;
        _ui.SetUpObjectiveUIs(level);
        SpawnHeap(level);
    }

    protected override void OnUpdate()
    {
        // Stands before the return, so the key also works after a win.
        if (DeveloperKeys.IsPressed(Key.N)) NextLevel();
        if (_levelComplete) return;
        var finger = Input.Pointer;
        // A toy is taken where the finger is lifted, so one can still slide to another toy, or off
        // them all to take none.
        if (finger.IsReleased) Release(ItemAt(finger.Position));
        else if (finger.IsHeld) Touch(ItemAt(finger.Position));
    }

    /// <summary>
    /// The remainder keeps the index in range: with ten levels, 9 is followed by 0.
    /// </summary>
    private void RememberNextLevel() => TempDataHolder.Instance!.Level = (_levelIndex + 1) % _levels.Levels.Length;

    /// <summary>Always three of a kind, and never fewer than are wanted.</summary>
    private void SpawnHeap(TripleMatchLevelData level)
    {
        // One entry stands for a set of three. An empty item set draws nothing, and the objectives
        // alone then fill the list.
        var kinds = new List<Template<Item>>();
        for (int i = 0; i < level.NumberOfTripleItemsToSpawn; i++)
            if (_itemSet.Draw() is { } kind) kinds.Add(kind);
        foreach (var wanted in level.Objectives)
            for (int missing = wanted.Count - kinds.Count(kind => kind == wanted.Item); missing > 0; missing--)
            {
                // Swaps a set nobody wants for a missing one, to keep the size of the heap. If A A
                // B C C was drawn and three A are wanted, B gives way: A A A C C. With none to
                // spare the list grows.
                int spare = kinds.FindIndex(kind => !Array.Exists(level.Objectives, objective => objective.Item == kind));
                if (spare < 0) kinds.Add(wanted.Item);
                else kinds[spare] = wanted.Item;
            }

        foreach (var kind in kinds)
            for (int i = 0; i < 3; i++)
            {
                var place = new Vector3(Dice.Value - .5f, Dice.Value - .5f, Dice.Value - .5f) * _spawnAreaTransform.LocalScale;
                kind.Create(_spawnAreaTransform.Position + place, Quaternion.Identity, Object);
            }
    }

    private void Touch(Item? item)
    {
        // The finger is read in every update, so the tweens below start only when the toy under it
        // changes.
        if (item == _selectedItem) return;
        if (_selectedItem != null) _selectedItem.Deselect();
        _selectedItem = item;
        if (item == null) return;
        item.Select();
        if (_characterAnimator == null) return;
        var character = _characterAnimator.Transform;
        // Aims at the height of the character itself, so that it turns without tilting.
        character.TweenLookAt(item.Transform.Position with { Y = character.Position.Y }, FaceSeconds);
        _characterAnimator.Set(Point, true);
    }

    private void Release(Item? item)
    {
        // The toy let go of is left out, as Pickup, Explode or the refusal below sets its looks.
        if (_selectedItem != null && _selectedItem != item) _selectedItem.Deselect();
        _selectedItem = null;
        if (_characterAnimator != null) _characterAnimator.Set(Point, false);
        if (item == null) return;
        if (item.Type == Item.ItemType.Bomb) Explode(item);
        else if (TryTakeSlot(item.ItemID) is { } slot) Pick(item, slot);
        else
        {
            item.Deselect();
            // Brings the toy to its full size at once, so the shake does not start from a
            // half-finished glide.
            item.Transform.CompleteTweens();
            item.Transform.TweenPunchScale(new(.2f), RefusalSeconds, 1, 2);
            Happened?.Invoke(Happening.Refused, item.Transform.Position);
        }
    }

    private void Explode(Item bomb)
    {
        var middle = bomb.Transform.Position;
        bomb.Explode();
        // At most 160 colliders are taken in; what lies beyond that number gets no push.
        Span<Collider> near = new Collider[160];
        int count = Physics.OverlapSphere(middle, BlastRadius, near);
        for (int i = 0; i < count; i++)
        {
            var way = near[i].Transform.Position - middle;
            // Walls have no ItemCollider and are passed over. A toy exactly in the middle has no
            // direction, and normalizing zero would give no valid force. The others get the same
            // force at any distance.
            if (near[i].Get<ItemCollider>() is { } hit && way != Vector3.Zero) hit.MyItem.Body.AddForce(Vector3.Normalize(way) * BlastForce);
        }

        Happened?.Invoke(Happening.Exploded, middle);
    }
}
