namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.Home;
using Quandrel.Runtime;

/// <summary>The price on land for sale, and where the player stands to pay it. Made for eight by eight cells.</summary>
internal static class DepositPointParts
{
    /// <summary>Whoever stands at its border is told what it costs. While there is a ring, <see cref="StandHere"/> makes that the place.</summary>
    private const float Side = 4, Reach = .6f, High = 2;

    /// <summary>The price stands up a little towards the player: flat on the ground, a 5 is taken for a 0 from afar.</summary>
    private const float Lean = -30, Lift = .42f;

    private const string Fill = "Fill", Price = "Price";

    private static readonly MeshRecipe Sheet = new("Deposit Fill", 40, static () => Kit.Sheet(Side * .48f, 4).TintA().Glow(.5f));

    public static readonly Template<GridSectionDepositPoint> Point = new(Build);

    /// <summary>The land breathes while it can be paid, and shakes its head when the purse is empty.</summary>
    private static readonly StateTable Moods = new StateTable()
        .Add("Rest", new Clip("Rest", .2f).Number<MeshRenderer>(Fill, Show, [(0, 0)]).Scale(Price, [(0, 1f)]).Turn(Price, [(0, default)]))
        .AddWhile("Ready", new Clip("Ready", .9f, loops: true)
            .Number<MeshRenderer>(Fill, Show, [(0, .18f), (.5f, .42f), (1, .18f)]).Scale(Price, [(0, 1f), (.5f, 1.07f), (1, 1f)]))
        .AddWhile("Insufficient", new Clip("Insufficient", .8f)
            .Turn(Price, [(0, default), (.15f, new(0, 9, 0)), (.35f, new(0, -9, 0)), (.55f, new(0, 6, 0)), (.75f, new(0, -3, 0)), (1, default)]));

    private static SceneObject Build()
    {
        var fill = SectionParts.Airy(Sheet, Palette.YellowLight);
        (fill.Pass, fill.Opacity) = (DrawPass.Soft, 0);
        var indicator = new SceneObject("Indicator", position: new(0, .03f, 0)) { new SceneObject(Fill) { fill } };
        var number = new GroundText();
        var price = new SceneObject(Price) { new SceneObject("Number", position: new(0, 0, -.1f), scale: 1.2f) { number } };
        var sign = new ClearOfKeys { Radius = 1.5f, Stays = true };
        var text = new SceneObject("Text")
        {
            new SceneObject("Sign", new Vector3(0, Lift, 0), new(Lean, 0, 0)) { sign, price },
        };
        var lead = new SceneObject("Lead") { text, new PriceInSight { Land = indicator.Transform, Side = Side, Price = number, Sign = sign } };
        var container = new SceneObject("Container", position: new(0, -SectionParts.Step + .03f, 0)) { indicator, lead };

        var zone = new BoxCollider { Size = new(Side + Reach, High, Side + Reach), Centre = new(0, High / 2, 0), IsTrigger = true };
        var trigger = new PlayerColliderTriggerBehaviour();
        var animator = new Animator(Moods);
        return new SceneObject("Deposit Point")
        {
            new GridSectionDepositPoint
            {
                _depositPoint = price.Transform, _segmentIndicator = indicator.Transform, _textOffset = text.Transform, _animator = animator,
                _resourceText = number,
                _colliders = [zone], _depositingPlayerColliderTrigger = trigger, _scaleContainer = container.Transform,
            },
            animator, trigger, zone, container,
        };
    }

    private static void Show(MeshRenderer fill, float opacity) => fill.Opacity = opacity;
}
