/*
 * Builds a farm as one template: the Farm component gets the transforms of the worker's stand, the
 * crop and the coin, and both clips. The clips reach the soil by the name "Bed", so that name must
 * stay the same in the clips and in the tree.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A bed of grain on a piece of land.</summary>
public static class Fields
{
    private const float LandTop = .5f;

    /// <summary>Ears no higher than this share let us see who works behind them.</summary>
    private const float Low = .7f;

    private static readonly Clip Appear = new Clip("Farm Appear", .5f).Scale("Bed", [(0, 0), (.6f, 1.12f), (1, 1)]);

    private static readonly Clip Complete = new Clip("Farm Complete", 2.6f)
        .Scale("Bed", [(0, 1), (.06f, 1.15f), (.14f, 1), (.85f, 1), (1, 0)])
        .Call<Farm>(.1f, static farm => farm.AddCoin());

    public static readonly Template<Farm> Template = new(static () =>
    {
        var crop = new SceneObject("Crop") { new SceneObject("Ears", new Transform { LocalScale = new(1, Low, 1) }) { Hamlet.Crop.Drawn() } };
        // The crop starts with no height, and Farm gets this transform. The lowering sits on the
        // child "Ears", so a crop scaled to 1 still stands only .7 high.
        crop.Transform.LocalScale = new(1, 0, 1);
        var stand = new SceneObject("Model", position: new(0, LandTop, -.42f));
        var coin = new SceneObject("Coin", position: new(0, LandTop + .5f, 0));
        var clips = new ClipPlayer(Appear, Complete);
        return new("Farm")
        {
            new Farm { _model = stand.Transform, _cropModel = crop.Transform, _anim = clips, _coin = coin.Transform }, clips, stand, coin,
            new SceneObject("Bed", position: new(0, LandTop, 0)) { Garden.Soil.Drawn(), crop },
        };
    });
}
