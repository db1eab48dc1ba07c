/*
 * Gives the templates from which the island's cells, their prices and the land on them are made.
 * IslandScene hands Cell and Land to the GridManager, and Cell carries Price and Row along for its
 * own UI. The functions in the templates make fresh components and put the same instance both into
 * the object tree and into the component that works with it, so the two places must stay in step.
 * Clips find what they move by the names "Land" and "Arrow".
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Ground = Hexa.Ground;

/// <summary>What a place of the island is made of: the shore that holds the player back, the column of land, the arrow and the price.</summary>
public static class CellParts
{
    /// <summary>
    /// CellFeel divides what is paid by this amount, so it must stay above zero: 5 of 20 draws the
    /// fill at a quarter.
    /// </summary>
    private const int FirstPrice = 20;
    /// <summary>The lines of two neighbours leave water between them.</summary>
    public const float Apart = .9f;

    /// <summary>Just so far that he who stands where two places meet stands by one of them: of two he would pay only the last.</summary>
    private const float Reach = .67f;

    /// <summary>
    /// Above comes to 1, the height of land over the sea; the arrow's two ways are shares of the
    /// column's size.
    /// </summary>
    private const float Above = -IslandScene.Sea, PriceSize = 62, ArrowNear = .5f, ArrowFar = .72f;

    /// <summary>
    /// Moves the child "Land" and not the ground itself, whose height GrowthFeel tweens, so the two
    /// motions add up. It dips from 1 to .84, swings over to 1.05 and ends where it began.
    /// </summary>
    private static readonly Clip Bounce = new Clip(Ground.Tween, .6f)
        .Move("Land", [(0, new(0, Above, 0)), (.3f, new(0, Above - .16f, 0)), (.65f, new(0, Above + .05f, 0)), (1, new(0, Above, 0))]);

    /// <summary>
    /// The first and the last key are equal, so the loop has no jump; the arrow swings between .625
    /// and .9 from the middle.
    /// </summary>
    private static readonly Clip Pointing = new Clip("Pointing", .8f, loops: true)
        .Move("Arrow", [(0, Ahead(ArrowNear)), (.5f, Ahead(ArrowFar)), (1, Ahead(ArrowNear))]);

    /// <summary>What flies from the player to new land: seeds like jewels, in a high arc.</summary>
    public static readonly ParticleStyle Units = new()
    {
        Mesh = Treasure.Gem, Colours = [0xFF7CCB, 0xFF9BDA, 0xF56CC4], Glow = .45f, Size = .5f, SizeSpread = .2f, Speed = 9, SpeedSpread = .15f,
        Spread = 22, Gravity = 0, Spin = 160, Life = 5, FreeFlight = .05f, Homing = .6f,
    };

    public static readonly Template<Ground> Land = new(static () =>
    {
        var column = Basalt.Column.Drawn();
        ClipPlayer bounce = new(Bounce);
        return new("Ground")
        {
            new Ground { anim = bounce, meshRend = column }, bounce,
            new SceneObject("Land", new Vector3(0, Above, 0)) { new SceneObject("Column", scale: IslandScene.Size) { column } },
        };
    });

    private static readonly Template<RequirementUI> Row = new(static () =>
    {
        Label amount = new("", Theme.OnColour(PriceSize * .74f, Theme.Go));
        SceneObject bar = Widgets.Bar(RectTransform.Fill(PriceSize * 1.2f, 26, 16, 14), 0, Theme.Go),
            land = Widgets.Icon(RectTransform.At(Anchor.Left, 6, 4, PriceSize * 1.2f, PriceSize * 1.2f), "Sprout");
        RequirementUI row = new() { requiredAmountText = amount, itemIcon = land.Require<Image>() };
        bar.Add(new SceneObject("Amount", RectTransform.Fill()) { amount });
        return new("Row", RectTransform.Fill())
        {
            row, bar, land, new Sprouting { Row = row, Bar = bar.Require<SliderBar>(), Land = land.Transform }
        };
    });

    private static readonly Template<CellUI> Price = new(static () =>
    {
        var rows = new SceneObject("Rows", RectTransform.Fill());
        var sign = new SceneObject("Price", RectTransform.Fill()) { new BubbleFace(), rows };
        StickTo place = new();
        CanvasGroup group = new() { BlocksTouches = false };
        CellUI price = new() { resourceListTransform = rows.Transform, cg = group, place = place };
        return new("Panel", RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, PriceSize * 4.5f, PriceSize * 1.7f))
        {
            place, group, price, new PriceFeel { Price = price, Sign = (RectTransform)sign.Transform }, sign,
        };
    });

    public static readonly Template<Cell> Cell = new(static () =>
    {
        var spot = new SceneObject("Deposit Point", new Vector3(0, Above, 0));
        var arrow = new SceneObject("Deposit Indicator", active: false)
        {
            new ClipPlayer(Pointing), new SceneObject("Arrow", Ahead(ArrowNear), angles: default, scale: .7f) { Play.Arrow.Airy(Palette.Yellow) },
        };
        // CellFeel and IslandKeeper read the first required resource without a check, so the list
        // needs at least one entry.
        var cell = new Cell
        {
            cellUITemplate = Price, requirementUITemplate = Row, depositPoint = spot.Transform, depositIndicator = arrow,
            requiredResources = [new(ResourceType.Wood, FirstPrice)],
        };
        // From its middle to its edge a hexagon measures .866 of its corner radius, here 1.08, so
        // the shores of two neighbours just meet and leave no gap into the water.
        CapsuleCollider shore = new() { Radius = IslandScene.Size * .866f, Height = 6, Centre = new(0, Above + 1, 0) };
        SphereCollider touch = new() { IsTrigger = true, Radius = IslandScene.Size * Reach };
        spot.Add(touch);
        spot.Add(new DepositPoint { cell = cell });
        // The mark sleeps until CellFeel sees a price at this cell; then it also starts the fill
        // from nothing.
        SceneObject fill = new("Fill") { Basalt.Fill.Airy(0xC8F26A) }, mark = new("Mark", Vector3.Zero, active: false)
        {
            new SceneObject("Line", scale: IslandScene.Size * Apart) { Basalt.Mark.Airy(Palette.White) }, fill,
        };
        return new("Cell", layer: Layers.IgnorePicks)
        {
            cell, spot, arrow, shore, mark, new CellFeel { Cell = cell, Shore = shore, Touch = touch, Mark = mark, Fill = fill.Transform },
        };
    });

    /// <summary>Over the stones that lie on new land.</summary>
    private static Vector3 Ahead(float way) => new(0, Above + .35f, way * IslandScene.Size);
}
