/*
 * Makes templates that build a house around one set of parts, which the block's house, its look
 * and the roof garden all receive, so that they work on the same pieces.
 */
namespace Quandrel.VillageFuse.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Houses that dress themselves.</summary>
internal static class Houses
{
    public static Template Template(string id, HouseStyle style) => new(() =>
    {
        var parts = HouseKit.Build(style, Effects.Smoke, isDusk: false);
        parts._ground.Add(new OnTheWater());
        var house = new SceneObject(id) { new VillageFuseBlockHouse { _parts = parts, HouseID = id }, new HouseLook(parts, style) };
        foreach (var part in parts.All) house.Add(part);
        house.Add(new RoofGarden(parts));
        return house;
    });
}
