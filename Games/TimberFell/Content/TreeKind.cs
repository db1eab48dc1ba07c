namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.WoodLogs;

/// <summary>A kind of wood. It looks the same on the tree, on the ground and on the back.</summary>
public sealed record TreeKind(string Name, (Rgba Bark, Rgba Marks) Wood, int Coins, float Hardness)
{
    private const float Reach = 0.42f, LogSize = 1.05f;

    public static readonly TreeKind
        Birch = new("Birch", Ripe(Timber.Birch, .08f), 1, 1), Pine = new("Pine", Timber.Pine, 2, 1.3f),
        Palm = new("Palm", Ripe(Timber.Palm, .75f), 3, 1.6f), Cherry = new("Cherry", Timber.Cherry, 4, 2),
        Moonwood = new("Moonwood", Timber.Moonwood, 6, 2.5f);

    /// <summary>Their places here are stored with trees and logs: new ones go to the end.</summary>
    public static readonly TreeKind[] All = [Birch, Pine, Palm, Cherry, Moonwood];

    public static readonly List<TreeConfig> Configs =
        [.. All.Select(static kind => new TreeConfig { _coinsPerLog = kind.Coins, _healthMultiplier = kind.Hardness })];

    public static readonly Template<WoodLogBehaviour>[] LogTemplates =
        Array.ConvertAll(All, static kind => new Template<WoodLogBehaviour>(kind.BuildLog));

    private static readonly Template Landing = new(static () => new("Sold")
    {
        new Particles
        {
            Style = new()
            {
                Mesh = Treasure.Bill, Size = 0.9f, SizeSpread = 0.2f, Speed = 6, Spread = 38, Gravity = 11, Drag = 0.6f, Life = 1, Spin = 420,
                Glow = 0.3f,
            },
            Burst = 1, IsPassing = true,
        },
    });

    public int Index => Array.IndexOf(All, this);

    /// <summary>Warm and dark enough to stand out from sand and from a lawn in the sun.</summary>
    private static (Rgba Bark, Rgba Marks) Ripe((Rgba Bark, Rgba Marks) wood, float share) =>
        (Rgba.Lerp(wood.Bark, Palette.Bark, share), Rgba.Lerp(wood.Marks, Palette.WoodDark, share));

    private SceneObject BuildLog()
    {
        var pickUp = new SphereCollider { Radius = Reach, IsTrigger = true };
        var shade = new ContactShade { Radius = 0.4f, Floor = 0 };
        var look = new SceneObject("Look", scale: LogSize) { Timber.Billet.Drawn(Wood.Bark, Wood.Marks) };
        return new SceneObject("Log")
        {
            new WoodLogBehaviour { _collider = pickUp, _depositParticleTemplate = Landing }, pickUp, shade, look,
            new LogRest { Look = look.Transform, Shade = shade },
        };
    }
}
