/*
 * Builds two kinds of pad as object trees: the plot on which a room is paid, and the pad that
 * leads to friends. Parts that change later are made first and kept in locals, because the same
 * instance goes both into the tree, where it is seen, and into the behaviour that drives it. On a
 * plot these are PurchaseZoneBehaviour and ShortOfCoins, at the exit ExitZoneBehaviour. Both zones
 * keep their player trigger on the same object as the box collider.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>The places to step on: where rooms are paid, and the way to friends.</summary>
public static class HubPads
{
    /// <summary>To whoever stood there too early.</summary>
    public const string Again = "Step off and on again!";

    /// <summary>
    /// Reach widens the trigger box as a whole, so it passes the pad by .35 on either side: 1.5 +
    /// .7 = 2.2. BesideBuilder is multiplied by -side, which shifts the signs towards the hallway
    /// on both sides of the house.
    /// </summary>
    private const float ShotDistance = 15, PadSize = 1.5f, Reach = .7f, BesideBuilder = .4f;

    /// <summary>Over the head of whoever pays at the far end.</summary>
    private const float PriceHeight = 2.4f;

    /// <summary>
    /// The scales overlap: the teaser is gone at .45 while the purchase version grows from .4 on,
    /// so the pad is not bare in between. The names are those of the zone's children and have to
    /// change together with them.
    /// </summary>
    private static readonly StateTable Opening = new StateTable().Add("Closed").AddTriggered("Open", new Clip("Open", 1.1f)
        .Switch("Purchase", (0, true))
        .Scale("Teaser", [(0, 1), (.25f, 1.15f), (.45f, 0)])
        .Scale("Purchase", [(.4f, 0), (.65f, 1.2f), (.8f, .95f), (1, 1)]));

    /// <summary>A plot with a pad in its middle. Whoever stands there pays.</summary>
    public static SceneObject Purchase(int side, int row)
    {
        Label cost = new("", Theme.Plain(48)), level = new("", Theme.Plain(48));
        // Its origin lies at the edge towards the terrace, z = -.75 + .02 = -.73, not in the
        // middle of the pad.
        var fill = new SceneObject("Fill", position: new(0, .03f, -PadSize / 2 + .02f), active: false) { Airy(GroundMeshes.PadFill) };
        var levelSign = new SceneObject("Level", position: new(-side * BesideBuilder, 1.3f, .2f))
        {
            new WorldPanel { Nearness = 1 }, new ClearOfKeys(),
            new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, 180, 80))
            {
                new BubbleFace { Radius = 34 }, new SceneObject("Text", RectTransform.Fill(14, 10, 14, 8)) { level },
            },
        };
        var teaser = new SceneObject("Teaser") { Airy(GroundMeshes.LockedPad), levelSign };
        var bubble = new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, 180, 76))
        {
            new BubbleFace { Radius = 38 }, Widgets.Icon(RectTransform.At(Anchor.Left, 8, 2, 62, 62), "Coin"),
            new SceneObject("Cost", RectTransform.Fill(68, 8, 12, 6)) { cost },
        };
        var tooFew = Hint(276, "Games bring coins!", Theme.Stop);
        var cameLate = Hint(420, Again, Theme.Go);
        var chestFirst = Hint(330, "First to your chest!", Theme.Treat);
        // Inside the price bubble the hints move and vanish with it; ShortOfCoins gets the same
        // three instances.
        foreach (var hint in (SceneObject[])[tooFew, cameLate, chestFirst]) bubble.Add(hint);
        // Stands over the far edge of the trigger box: 1.5 / 2 + .7 / 2 = 1.1, half of its 2.2.
        var price = new SceneObject("Price", position: new(-side * BesideBuilder, PriceHeight, PadSize / 2 + Reach / 2))
        {
            new WorldPanel { Nearness = 1 }, new ClearOfKeys(), bubble,
        };
        SceneObject open = new("Open") { Airy(GroundMeshes.Pad) }, shut = new("Shut", active: false) { Airy(GroundMeshes.LockedPad) };
        var purchase = new SceneObject("Purchase") { open, shut, price };
        var deposit = new SceneObject("Deposit", position: new(0, .1f, 0));
        var shot = Shot("Pad Camera", new(0, .5f, 0), ShotDistance);
        var animator = new Animator(Opening);
        var trigger = new PlayerColliderTriggerBehaviour();
        var zone = new PurchaseZoneBehaviour
        {
            _playerColliderTriggerBehaviour = trigger, _costLabel = cost, _unlockTeaserLabel = level, _depositPoint = deposit.Transform, _fill = fill,
            _currencyTemplate = new(static () => new SceneObject("Coin") { Airy(Treasure.Coin) }), _unlockTeaserVersion = teaser,
            _purchaseVersion = purchase, _animator = animator, _focusCamera = shot.Require<VirtualCamera>(),
        };
        // HubVisitors searches below the zone for this component and asks it whether the room is
        // too expensive; its messages would fail on null without it.
        purchase.Add(new ShortOfCoins
        {
            _pad = zone, _price = cost, _bubble = bubble.Transform, _tooFew = tooFew, _cameLate = cameLate, _chestFirst = chestFirst, _open = open,
            _shut = shut,
        });
        var yard = PlotBuilder.Create(side, row);
        return new SceneObject("Purchase Zone", position: Cell(side, row))
        {
            new InReach { _signs = [levelSign, price, yard], _row = row },
            // Whoever stops at its edge means it, too.
            new BoxCollider { Size = new(PadSize + Reach, 2, PadSize + Reach), Centre = new(0, 1, 0), IsTrigger = true }, trigger, animator,
            Plot(side), yard, teaser, purchase, fill, deposit, shot,
            zone,
        };
    }

    private static SceneObject Hint(float width, string text, in Tone tone)
    {
        var hint = Widgets.Tag(RectTransform.At(Anchor.Top, Anchor.Bottom, 0, 16, width, 62), text, tone);
        hint.SetActive(false);
        return hint;
    }

    /// <summary>Turf that one gets to from the hallway and from the terrace.</summary>
    public static SceneObject Plot(int side)
    {
        const float edge = RoomSize / 2 - .1f;
        var turf = new SceneObject("Turf") { Airy(GroundMeshes.Plot) };
        // Mirrors the turf on the left, where side is -1. The bars below are not children of the
        // turf, so they work out their own side.
        turf.Transform.LocalScale = new(side, 1, 1);
        // The bars close the far end and the outer side, .1 in from the border; the other two
        // edges stay open.
        return new("Plot") { turf, Solid(0, edge, RoomSize, .1f), Solid(side * edge, 0, .1f, RoomSize) };
    }

    public static SceneObject Exit(Vector3 place)
    {
        var local = new SceneObject("To Friends") { Airy(GroundMeshes.ExitPad), Sign("Friends", 160) };
        var visiting = new SceneObject("Home") { Airy(GroundMeshes.HomePad), Sign(Houses.OwnHouseName, 240) };
        var badge = new SceneObject("New Games", position: new(1.5f, 2.15f, .1f), active: false)
        {
            new WorldPanel { Nearness = 1.5f }, Widgets.Seal(RectTransform.At(Anchor.Centre, 0, 0, 104, 104), "New", Theme.Stop),
            new YoyoMoveTween { _endValue = .15f, _duration = .5f },
        };
        var trigger = new PlayerColliderTriggerBehaviour();
        return new SceneObject("Exit Zone", position: place)
        {
            new BoxCollider { Size = new(PadSize, 2, PadSize), Centre = new(0, 1, 0), IsTrigger = true }, trigger, local, visiting, badge,
            new ExitZoneBehaviour { _playerTrigger = trigger, _localVersion = local, _visitingVersion = visiting, _newGamesBadge = badge },
        };
    }

    /// <summary>
    /// The bubble is as wide as it is told, whatever the text needs: 160 for the friends, 240 for
    /// the house name.
    /// </summary>
    private static SceneObject Sign(string text, float width) => new("Sign", position: new(0, 1.15f, .1f))
    {
        new WorldPanel { Nearness = 1 }, new ClearOfKeys(),
        new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, width, 62))
        {
            new BubbleFace { Radius = 28 }, Widgets.Text(RectTransform.Fill(10, 6, 10, 4), text, Theme.Plain(36)),
        },
    };
}
