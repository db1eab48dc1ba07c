namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;

/// <summary>Piles, and the places at which one takes from them or adds to them. Each pile needs a name that never changes.</summary>
public static class Stock
{
    /// <summary>As many as come: for money, and for whatever guests bring.</summary>
    public const int Endless = 0;

    /// <param name="size">How far a layer reaches along x and z.</param>
    /// <param name="layers">0: without end.</param>
    public static SceneObject Pile(
        string id, Template thing, float thingHeight, Vector3 place, Vector2 size, int columns, int rows, int layers,
        out PileOfThings pile, int visible = 42)
    {
        pile = new PileOfThings
        {
            _id = id, _pileTemplate = thing, _yOffset = thingHeight, _size = new(size.X, 0, size.Y),
            _pileDimensions = [columns, Math.Max(layers, 1), rows], _stackEndlessly = layers == Endless, _maximumForVisualPile = visible,
        };
        return new(id, place) { pile };
    }

    /// <summary>Bundles of notes in two columns that only the player picks up.</summary>
    public static SceneObject Money(string id, Vector3 place, out MoneyProvider money, float reach = 1.7f)
    {
        var notes = Pile(id, Goods.Bundle, Goods.BundleHeight, default, new(0.56f, 0.66f), 2, 3, Endless, out var pile);
        var front = new PileOfThingsProvider { _pile = pile };
        money = new MoneyProvider { _pile = front };
        return new(id + " Place", place) { money, front, Reach(reach, reach), notes };
    }

    /// <summary>A place at which things are taken: the player by coming near, the staff by being sent here.</summary>
    /// <param name="behind">How much farther one reaches to the north.</param>
    public static SceneObject TakeFrom(
        PileOfThings pile, CarryableItemType kind, Vector3 place, Vector2 reach, out ItemProvider provider, Animator? animator = null,
        SceneObject? full = null, float behind = 0)
    {
        var front = new PileOfThingsProvider { _pile = pile };
        provider = new ItemProvider { _pile = front, _givenItem = kind, _animator = animator, _maxCapacityText = full };
        return new(kind + " Source", place) { provider, front, Reach(reach.X, reach.Y, behind) };
    }

    /// <summary>A place at which things are put down.</summary>
    /// <param name="toArrow">From there to where the arrow hangs.</param>
    public static SceneObject PutOn(
        PileOfThings pile, CarryableItemType kind, Vector3 place, Vector2 reach, out ItemSink sink, Vector3 toArrow = default)
    {
        var front = new PileOfThingsSink { _pile = pile };
        sink = new ItemSink { _pile = front, _sinkedItem = kind };
        return new(kind + " Tray", place) { sink, front, Reach(reach.X, reach.Y), Spots.Guide("Tray Guide", default, out _, aside: toArrow) };
    }

    private static BoxCollider Reach(float wide, float deep, float behind = 0) =>
        new() { IsTrigger = true, Size = new(wide, 2, deep + behind), Centre = new(0, 1, behind / 2) };
}
