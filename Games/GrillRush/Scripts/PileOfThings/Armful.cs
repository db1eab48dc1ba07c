namespace Quandrel.GrillRush.PileOfThings;

using System.Numerics;

/// <summary>How things lie in somebody's arms: on each other, but trash in a heap, as a tower of it would hide the faces behind.</summary>
internal static class Armful
{
    private const int Abreast = 4;
    private const float Apart = .13f;

    public static int LayerOf(int index, CarryableItemType itemType) => itemType == CarryableItemType.Trash ? index / Abreast : index;

    public static Vector3 PlaceOf(int index, CarryableItemType itemType, float height)
    {
        int layer = LayerOf(index, itemType);
        var place = new Vector3(0, height * layer, 0);
        if (itemType != CarryableItemType.Trash) return place;
        var (aside, ahead) = MathF.SinCos(MathF.Tau / Abreast * (index + .5f * layer));     // each lies in a gap of the layer below
        return place + Apart * new Vector3(aside, 0, ahead);
    }
}
