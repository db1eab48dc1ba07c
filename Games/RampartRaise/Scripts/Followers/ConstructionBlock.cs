namespace Quandrel.Followers;

using Quandrel.Runtime;

/// <summary>
/// One block of a house. Its neighbours decide what it wears: the edge of a flat roof where that ends, a pointed roof where it stands alone
/// and high, a stone foot on the ground. Doors, windows and the chimney are drawn by lot once, when it is new.
/// </summary>
public sealed class ConstructionBlock : Component
{
    private const float RoofB = .3f, RoofC = .2f, Chimney = .2f, Often = .7f, Seldom = .4f;

    public Vector3Int coordinates;
    public ConstructionBlock? blockAbove, blockBelow, blockLeft, blockRight, blockFront, blockBack;
    public required SceneObject houseBase;
    public required SceneObject roofEdgeLeft, roofEdgeRight, roofEdgeFront, roofEdgeBack;

    /// <summary>Three pointed roofs.</summary>
    public required SceneObject singleRoof, singleRoofB, singleRoofC;
    public required SceneObject chimney;
    public required SceneObject bottomEdgeFront, bottomEdgeBack, bottomEdgeLeft, bottomEdgeRight;

    /// <summary>Made for the front, and turned for the other sides.</summary>
    public required Template door, window;

    /// <summary>Nothing has been drawn by lot yet.</summary>
    public bool newBlock;

    /// <summary>It may have a pointed roof.</summary>
    public bool UseSingleRoof = true;
    public int Health = 3;

    /// <summary>It has a pointed roof, on which nobody can stand.</summary>
    public bool CappedRoof;

    private bool HasSideNeighbour => blockLeft != null || blockRight != null || blockFront != null || blockBack != null;

    public void SetBlockProps()
    {
        houseBase.SetActive(true);
        CappedRoof = false;
        DressRoof();
        bool isLowest = coordinates.Y == 0;
        bottomEdgeLeft.SetActive(isLowest && blockLeft == null);
        bottomEdgeRight.SetActive(isLowest && blockRight == null);
        bottomEdgeFront.SetActive(isLowest && blockFront == null);
        bottomEdgeBack.SetActive(isLowest && blockBack == null);
        if (!newBlock) return;
        newBlock = false;
        if (Dice.Value < Chimney && blockAbove == null) chimney.SetActive(true);
        Decorate(blockLeft, doorAt: 1, Seldom, 90);
        Decorate(blockRight, doorAt: 0, Seldom, 270);
        Decorate(blockFront, doorAt: 0, Often, 0);
        Decorate(blockBack, doorAt: 0, Seldom, 180);
    }

    /// <summary>Paints all parts whose material has this name, or one that contains it.</summary>
    public void SetMaterialColor(string materialName, Rgba color)
    {
        foreach (var part in Object.GetAllInChildren<MeshRenderer>(includeInactive: true))
            if (part.SharedMaterial.Name.Contains(materialName, StringComparison.Ordinal)) part.Colour = color;
    }

    protected override void OnCreated()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[singleRoof, singleRoofB, singleRoofC, chimney]) part.SetActive(false);
    }

    private void DressRoof()
    {
        bool isFlat = blockAbove == null && (!UseSingleRoof || coordinates.Y < 1 || HasSideNeighbour);
        roofEdgeLeft.SetActive(isFlat && blockLeft == null);
        roofEdgeRight.SetActive(isFlat && blockRight == null);
        roofEdgeFront.SetActive(isFlat && blockFront == null);
        roofEdgeBack.SetActive(isFlat && blockBack == null);
        if (isFlat || blockAbove != null)
        {
            foreach (var roof in (ReadOnlySpan<SceneObject>)[singleRoof, singleRoofB, singleRoofC]) roof.SetActive(false);
            if (blockAbove != null) chimney.SetActive(false);
            return;
        }

        CappedRoof = true;
        if (singleRoof.ActiveSelf || singleRoofB.ActiveSelf || singleRoofC.ActiveSelf) return;
        (Dice.Value < RoofB ? singleRoofB : Dice.Value < RoofC ? singleRoofC : singleRoof).SetActive(true);
        chimney.SetActive(false);
    }

    /// <param name="doorAt">The one storey that can have a door on this side.</param>
    private void Decorate(ConstructionBlock? neighbour, int doorAt, float chance, float turn)
    {
        if (neighbour != null) return;
        var look = coordinates.Y == doorAt && Dice.Value < chance ? door : Dice.Value < chance ? window : null;
        if (look is not null) look.Create(houseBase).Transform.LocalAngles = new(0, turn, 0);
    }
}
