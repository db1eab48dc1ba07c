/*
 * Keeps a count as the truth about the pile, with scene objects standing for its lowest places
 * only. SetTo and AnimateAndSetTo bring the count to a wanted number, through Grow on the way up
 * and from the top on the way down, while AddTo and RemoveFrom pass real objects in and out. In
 * each step the list of objects changes before the count, because observers of ReactiveCount run
 * during the assignment and should find both in agreement. PlaceOf turns a place number into a
 * local position.
 */
namespace Quandrel.GrillRush.PileOfThings;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>
/// Counts like things, and shows the lowest of them in layers of rows. It knows no other limit than its layers; what is beyond the visible
/// ones is counted only.
/// </summary>
public sealed class PileOfThings : Component, IPileOfThings
{
    private const float PopSeconds = 0.5f, FlightHeight = 2, FlightSeconds = 0.5f, PunchAt = 0.3f, PunchSeconds = 0.5f;

    /// <summary>The name under which the save knows the pile. It must never change.</summary>
    public required string _id;

    /// <summary>Columns along x, layers, rows along z.</summary>
    public int[] _pileDimensions = [2, 2, 10];

    /// <summary>How far the things of a layer reach along x and z.</summary>
    public Vector3 _size = Vector3.One;

    public required Template _pileTemplate;
    public bool _stackEndlessly;

    /// <summary>The height of a layer.</summary>
    public float _yOffset;

    /// <summary>Strewn on a circle instead.</summary>
    public bool _spreadAround;

    /// <summary>
    /// With 42, the 43rd thing raises the count but keeps no object.
    /// </summary>
    public int _maximumForVisualPile = 42;

    private readonly ReactiveProperty<int> _reactiveCount = new(0);
    /// <summary>
    /// Ordered from bottom to top. Between calls its length is the smaller of Amount and
    /// _maximumForVisualPile, provided that limit stays as it was.
    /// </summary>
    private readonly List<SceneObject> _instantiatedOnes = [];

    public string Id => _id;

    public int Amount => _reactiveCount.Value;

    /// <summary>
    /// Reads three dimensions, so the array needs three entries unless the pile is endless.
    /// </summary>
    public int Capacity => _stackEndlessly ? int.MaxValue : _pileDimensions[0] * _pileDimensions[1] * _pileDimensions[2];

    public ReadOnlyReactiveProperty<int> ReactiveCount => _reactiveCount;

    public void SetCapacity(int capacity)
    {
        if (_pileDimensions.Length < 3)
        {
            Log.Error("Not enough dimensions in pile of things ided: " + _id);
            return;
        }

        // Only whole layers count: with 2 columns and 10 rows, a capacity of 50 gives 2 layers.
        int perLayer = _pileDimensions[0] * _pileDimensions[2];
        int layers = perLayer == 0 ? 0 : capacity / perLayer;
        if (layers == 0) Log.Error(_id + " had its capacity set to 0!");
        _pileDimensions = [_pileDimensions[0], layers, _pileDimensions[2]];
    }

    public void SetTo(int amount)
    {
        amount = Math.Clamp(amount, 0, Capacity);
        Grow(amount);
        while (Amount > amount)
        {
            // Only a visible top has an object to destroy. With 42 visible, going from 50 to 40
            // lowers the count alone 8 times, then destroys 2 objects.
            if (_instantiatedOnes.Count >= Amount) TakeLast().Destroy();
            _reactiveCount.Value--;
        }
    }

    public void AnimateAndSetTo(int amount, Transform targetForAnimation)
    {
        amount = Math.Clamp(amount, 0, Capacity);
        Grow(amount);
        while (Amount > amount) FlyTo(targetForAnimation, Take());
    }

    /// <summary>
    /// The highest come first. Asking for more than there is yields all of them, asking for zero or
    /// less an empty list. The pile lets go of the objects, so the caller must see to their end.
    /// </summary>
    public IReadOnlyList<SceneObject> RemoveFrom(int taken)
    {
        var removed = new List<SceneObject>(Math.Max(Math.Min(taken, Amount), 0));
        for (int left = Math.Max(0, Amount - taken); Amount > left;) removed.Add(Take());
        return removed;
    }

    public int AddTo(IEnumerable<SceneObject> addedItems)
    {
        int accepted = 0;
        foreach (var item in addedItems)
        {
            // The first refusal ends the loop, so the result counts the items taken from the
            // front; later ones are left untouched.
            if (!AddTo(item)) break;
            accepted++;
        }

        return accepted;
    }

    public bool AddTo(SceneObject addedItem)
    {
        if (Amount == Capacity) return false;
        var place = PlaceOf(Amount + 1);
        if (Amount < _maximumForVisualPile)
        {
            addedItem.SetParent(Object);
            _instantiatedOnes.Add(addedItem);
            addedItem.Transform.LocalPosition = place;
            PopIn(addedItem);
        }
        else
        {
            // Past the visual limit the object pops in at its place and is then destroyed; only
            // the count remembers it.
            addedItem.Transform.Position = Transform.ToWorld(place);
            PopIn(addedItem).OnComplete(addedItem.Destroy);
        }

        _reactiveCount.Value++;
        return true;
    }

    public Vector3 NextPosition(bool useGlobalCoordinates)
    {
        if (IsDestroyed) return Vector3.Zero;
        int next = _instantiatedOnes.Count + 1;
        // When each counted thing has an object, this is the place above the last one. When the
        // pile is full or holds more than it shows, it is the pile's own origin, which is where
        // Take lets such things appear.
        var place = next > Amount && next <= Capacity ? PlaceOf(next) : Vector3.Zero;
        return useGlobalCoordinates ? Transform.ToWorld(place) : place;
    }

    private void Grow(int amount)
    {
        while (Amount < amount)
        {
            if (Amount < _maximumForVisualPile)
            {
                var item = _pileTemplate.Create(Object);
                _instantiatedOnes.Add(item);
                item.Transform.LocalPosition = PlaceOf(Amount + 1);
                PopIn(item);
            }

            _reactiveCount.Value++;
        }
    }

    /// <summary>The highest thing; one that was only counted so far is made for it.</summary>
    private SceneObject Take()
    {
        SceneObject item;
        if (Amount > _instantiatedOnes.Count)
        {
            var place = NextPosition(true);
            item = _pileTemplate.Create(Object);
            item.Transform.Position = place;
        }
        else item = TakeLast();

        _reactiveCount.Value--;
        return item;
    }

    private SceneObject TakeLast()
    {
        var last = _instantiatedOnes[^1];
        _instantiatedOnes.RemoveAt(_instantiatedOnes.Count - 1);
        return last;
    }

    /// <summary>
    /// The target's position is read once, so the flight does not follow a moving target. The punch
    /// begins at 0.3 s, before the landing at 0.5 s.
    /// </summary>
    private static void FlyTo(Transform target, SceneObject item) => Tweens.Sequence()
        .Append(item.Transform.TweenJump(target.Position, FlightHeight, FlightSeconds).Ease(Ease.Linear))
        .Insert(PunchAt, target.TweenPunchScale(new(0.2f), PunchSeconds, 4))
        .OnComplete(item.Destroy);

    private static Tween PopIn(SceneObject item)
    {
        item.Transform.LocalScale = Vector3.Zero;
        return item.Transform.TweenScale(1, PopSeconds).Ease(Ease.OutBack);
    }

    /// <summary>Places are counted from 1: along z, then along x, then upwards.</summary>
    private Vector3 PlaceOf(int number)
    {
        // A random direction at a fixed distance from the middle, new at each call; the number
        // plays no part.
        if (_spreadAround)
        {
            var (sin, cos) = MathF.SinCos(Dice.Range(0, MathF.Tau));
            return new Vector3(sin, 0, cos) * (MathF.Min(_size.X, _size.Z) / 2);
        }

        int columns = _pileDimensions[0], rows = _pileDimensions[2];
        // Math.Max keeps empty dimensions from dividing by zero. With 2 columns and 10 rows,
        // number 13 has 12 before it: layer 0, column 1, row 2.
        var (layer, rest) = Math.DivRem(number - 1, Math.Max(columns * rows, 1));
        var (column, row) = Math.DivRem(rest, Math.Max(rows, 1));
        return new(Along(column, columns, _size.X), layer * _yOffset, Along(row, rows, _size.Z));
    }

    /// <summary>
    /// Runs from -size / 2 to size / 2: with size 1 and 10 rows, row 2 lies at 2 / 9 - 0.5, about
    /// -0.28. A single place lies at the low edge, which avoids dividing by zero.
    /// </summary>
    private static float Along(int place, int count, float size) => count > 1 ? size * place / (count - 1) - size / 2 : -size / 2;
}
