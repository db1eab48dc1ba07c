namespace Quandrel.VillageFuse.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Houses that dress themselves.</summary>
internal static class Houses
{
    public static Template Template(string id, HouseStyle style) => new(() =>
    {
        var parts = HouseKit.Build(style);
        parts._ground.Add(new OnTheWater());
        parts._chimney.GetInChildren<Particles>(true)!.Style = Effects.Smoke;
        foreach (var pier in (SceneObject[])[parts._pierFront, parts._pierLeft, parts._pierBack, parts._pierRight])
            pier.Find("Halo")!.SetActive(false);        // by day it is a stain
        var house = new SceneObject(id) { new VillageFuseBlockHouse { _parts = parts, HouseID = id }, new HouseLook(parts, style) };
        foreach (var part in parts.All) house.Add(part);
        house.Add(new RoofGarden(parts));
        return house;
    });
}
