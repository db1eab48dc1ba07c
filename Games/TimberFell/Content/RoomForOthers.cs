namespace Quandrel.TimberFell.Content;

using System.Numerics;

/// <summary>Before what plants duck: wood that lies there to be taken, arrows that lead the player, and whoever comes by.</summary>
/// <param name="passing">Where somebody stands, seen from a plant that is in his way: beside it, nearer to us, beyond it.</param>
/// <param name="beforeArrows">So far beyond a plant an arrow would lie on it.</param>
/// <param name="fromWood">So near to a plant a log would be lost in it.</param>
internal sealed class RoomForOthers(int plants, (float Aside, float Nearer, float Beyond) passing, float beforeArrows, float fromWood)
{
    private readonly LeadingArrows arrows = new();
    private readonly Passers passers = new();
    private readonly LyingWood wood = new(plants);

    public void Update() => wood.Update();

    public bool IsNeededAt(int plant, Vector3 place) => wood.LiesAt(plant, place, fromWood) || arrows.Cover(place, beforeArrows)
        || passers.AreAt(place, passing.Aside, passing.Nearer, passing.Beyond);
}
