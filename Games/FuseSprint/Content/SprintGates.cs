namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Gates;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Gates: green lets the row shoot faster, violet doubles it, red does harm.</summary>
internal static class SprintGates
{
    private const float Aside = 1.93f, DoorDepth = .3f, Gap = .5f;

    /// <summary>Above the shots, which would wipe it out.</summary>
    private const float SignHeight = 1.02f;

    private static readonly Rgba Green = 0x4CCB52, Red = 0xF04F5C;

    /// <summary>One of a pair; how it looks and what it does.</summary>
    public delegate SceneObject Gate();

    public static Gate Faster(float by) => () => Build(Amount(FireRateGate.Mode.Add, by), "Fire", Green, Theme.Go);

    public static Gate Times(float factor) => factor < 1
        ? () => Build(Amount(FireRateGate.Mode.Multiply, factor), "Clock", Red, Theme.Stop)
        : () => Build(Amount(FireRateGate.Mode.Multiply, factor), "Fire", Green, Theme.Go);

    public static Gate Doubling { get; } = static () => Build(new LevelUpGate(), "Crown", Palette.Violet, Theme.Video);

    /// <summary>Each on one half of the track, with a gap between that only a wide row fills.</summary>
    public static SceneObject Pair(float z, Gate left, Gate right)
    {
        SceneObject first = left(), second = right();
        first.Transform.LocalPosition = new(-Aside, 0, 0);
        second.Transform.LocalPosition = new(Aside, 0, 0);
        return new("Gates", position: new(0, 0, z)) { first, second };
    }

    private static FireRateGate Amount(FireRateGate.Mode mode, float amount) =>
        new() { _mode = mode, _valueRangeCurve = new((0, amount), (1, amount)) };

    private static SceneObject Build(GateBase gate, string icon, Rgba colour, in Tone tone)
    {
        var text = new Label("", Theme.Floating(58, tone));
        gate._labelText = text;
        return new("Gate")
        {
            gate, new GateBurst(), new BoxCollider
            {
                Size = new(SprintMeshes.GateWidth - Gap, 3, DoorDepth), Centre = new(0, 1.5f, 0), IsTrigger = true, Meets = SprintLayers.Runners
            },
            SprintMeshes.Gate.Drawn(colour), new ContactShade { Sides = new(4.3f, 1) },
            new SceneObject("Pane")
            {
                new MeshRenderer { Mesh = SprintMeshes.GatePane, Colour = Rgba.Lerp(colour, Rgba.White, .22f), Opacity = .78f }
            },
            WorldPanel.With("Icon", new Image { Sprite = icon }, new(76, 76), new(0, 1.62f, -.2f), facesCamera: false),
            WorldPanel.WithText("Gain", text, new(0, SignHeight, -.2f), facesCamera: false),
        };
    }
}
