namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A hippo as long as the platform that it plays: the back is stretched, the head never. It breathes, looks at who comes, and shuts its
/// eyes when he lands.
/// </summary>
public sealed class HippoLook : Component
{
    private const float Size = .8f, Neck = RiverMeshes.Head * Size, Overlap = .34f, Breath = .018f, Dip = .17f, DipSeconds = .7f, ShutSeconds = .55f,
        Glance = .035f, FlowerHeight = 0, FlowerSize = 1.5f;

    private static readonly Rgba[] Hides = [0xF58FB4, 0xB49BE8, 0x8FB8F2, 0xF2B27E, 0xC7A0E0];

    private SceneObject back = null!, head = null!, pupils = null!, lids = null!;
    private SceneObject? flower;
    private float phase, length, dip;

    /// <summary>Whom it looks at.</summary>
    public Transform? Watched { get; set; }

    /// <summary>A platform: it has its length along z by its scale.</summary>
    public static SceneObject Platform()
    {
        var hippo = Bare();
        var look = hippo.GetInChildren<HippoLook>()!;
        look.flower = new("Flower to Aim At", new Vector3(0, FlowerHeight, 0), scale: FlowerSize) { RiverMeshes.Lotus.Drawn(Palette.White) };
        look.Object.Add(look.flower);
        return hippo;
    }

    /// <summary>The same without a flower in its middle. It is felt a little above its back: feet that only just touch it have landed.</summary>
    public static SceneObject Bare()
    {
        var hide = Hides[Dice.Next(Hides.Length)];
        return new("Hippo")
        {
            new global::Platform(), new BoxCollider { IsTrigger = true, Size = new(1.3f, .4f, 1), Centre = new(0, -.15f, 0) }, Build(hide),
        };
    }

    public static SceneObject Build(Rgba hide, float length = 1)
    {
        var pupils = new SceneObject("Pupils") { RiverMeshes.Pupils.Airy() };
        var lids = new SceneObject("Lids", active: false) { RiverMeshes.Lids.Airy(hide) };
        var head = new SceneObject("Head", Vector3.Zero, scale: Size) { RiverMeshes.HippoHead.Drawn(hide), pupils, lids };
        if (Dice.Next(3) == 0)
            head.Add(new SceneObject("Flower", new Vector3(.50f, .62f, .30f), new(14, 0, -30),
                .9f) { RiverMeshes.Lotus.Drawn(Dice.Next(2) == 0 ? Palette.White : Palette.Yellow) });
        var back = new SceneObject("Trunk") { RiverMeshes.HippoBack.Drawn(hide) };
        var look = new HippoLook { back = back, head = head, pupils = pupils, lids = lids, phase = Dice.Range(0, MathF.Tau), length = length };
        look.Stretch();
        return new("Hippo Look") { look, back, head };
    }

    /// <summary>Somebody has landed in its middle.</summary>
    public void LoseFlower()
    {
        if (flower != null) flower.SetActive(false);
    }

    /// <summary>Somebody has landed on its back.</summary>
    public void Sag()
    {
        lids.SetActive(true);
        Tweens.After(ShutSeconds, () => lids.SetActive(false)).For(lids);
        Transform.Parent?.TweenPunchRotation(new(2, 0, 0), DipSeconds, 2, .6f);
        Tweens.Number(0, 1, DipSeconds, share => dip = MathF.Sin(share * MathF.PI * 3) * (1 - share) * Dip).For(this);
    }

    protected override void OnUpdate()
    {
        var scale = Transform.Parent!.LocalScale;
        length = scale.X > .01f ? scale.Z / scale.X : 1;
        Transform.LocalScale = new(1, 1, 1 / MathF.Max(length, .01f));
        Transform.LocalPosition = new(0, MathF.Sin(Clock.Time * 1.7f + phase) * Breath - dip, 0);
        Stretch();
        if (Watched == null) return;
        var way = Watched.Position - Transform.Position;
        float far = MathF.Max(way.Length(), .5f);
        pupils.Transform.LocalPosition = new(way.X / far * Glance, way.Y / far * Glance, way.Z > 0 ? 0 : .012f);
    }

    private void Stretch()
    {
        float body = MathF.Max(length - Neck + Overlap, .5f);
        back.Transform.LocalScale = new(1, 1, body);
        back.Transform.LocalPosition = new(0, -RiverMeshes.Back, (body - length) / 2);
        head.Transform.LocalPosition = new(0, -RiverMeshes.Back, length / 2 - Neck);
    }
}
