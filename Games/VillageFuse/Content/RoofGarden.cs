namespace Quandrel.VillageFuse.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>What somebody has carried up to his flat roof, a tree in blossom or a parasol: seen from above it is a home, too.</summary>
internal sealed class RoofGarden(HouseParts parts) : Component
{
    private const float Roof = .5f;

    /// <summary>By house; every third one has nothing.</summary>
    private static readonly (MeshRecipe Look, float Size)[] Kinds = [(Outdoors.BlossomTree, .46f), (Outdoors.Parasol, .5f)];

    private IHouseBlock block = null!;
    private SceneObject? garden;

    protected override void OnCreated()
    {
        block = Object.Require<IHouseBlock>();
        block.Dressed += Refresh;
        var place = Transform.Position;
        int kind = Math.Abs((int)MathF.Round(place.X) + 2 * (int)MathF.Round(place.Z)) % (Kinds.Length + 1);
        if (kind == Kinds.Length) return;
        garden = new("Roof Garden", new(0, Roof, 0), scale: Kinds[kind].Size) { Kinds[kind].Look.Drawn() };
        Object.Add(garden);
        Refresh();
    }

    /// <summary>For somebody who wants to stand there himself.</summary>
    public void Clear()
    {
        if (garden != null) garden.Destroy();
        garden = null;
    }

    private void Refresh()
    {
        if (garden == null) return;
        bool isPointed = parts._singleRoof.ActiveSelf || parts._singleRoofB.ActiveSelf || parts._singleRoofC.ActiveSelf;
        garden.SetActive(!isPointed && !parts._chimney.ActiveSelf && block.GetNeighbour(BlockDirection.Above) is null);
    }
}
