namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Steps back while the island grows, so that it fills the picture from side to side and is whole in it, houses and all. Whoever has chosen a view
/// himself keeps it until it grows again.
/// </summary>
internal sealed class Overview : Component
{
    private const float Nearest = .62f, Farthest = 1.4f, Pace = 2.5f, Close = .01f;

    /// <summary>From the middle to where it ends: land with its foam, a swimmer, and a box, which is nearer to us and looks larger.</summary>
    private const float Corner = .76f, Hand = .74f, Box = 1;

    /// <summary>The same for a house with its eaves, and how much more for each storey: it is nearer to us, too.</summary>
    private const float Eaves = 1.2f, Storey = .08f;

    private const float BetweenLooks = .25f;

    /// <summary>So many cells one sees from front to back, from the first distance.</summary>
    private const float Deep = 9.6f;

    /// <summary>From the nearest land, or the boxes that float before it, to the middle of the picture: below lie the keys.</summary>
    private const float LandAhead = 3.5f, BoxesAhead = 4.3f;

    private static readonly Quaternion Heading = Angles3.ToRotation(0, BoardScene.Heading, 0);

    private float nextLook;
    private bool isMoving;

    /// <summary>What was seen of all when the player chose his own view.</summary>
    private float? chosen;

    public required VillageFuseEngine Engine { get; init; }
    public required DraggedView View { get; init; }
    public required Mood Air { get; init; }

    /// <summary>Half of what is seen of the ground in the beginning, upwards.</summary>
    public required float Half { get; init; }

    /// <summary>Where one looks to see all of it.</summary>
    public Vector3 Middle { get; private set; }

    /// <summary>From how far one sees all of it, as a share of the distance in the beginning; 0 before the first look.</summary>
    public float Share { get; private set; }

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            var (middle, share) = (Middle, Share);
            Frame();
            if (chosen is { } seen ? Share > seen : (middle, share) != (Middle, Share)) (isMoving, chosen) = (true, null);
            if (share == 0) (View.Zoom, View.Transform.Position) = (Share, Middle);
        }

        Air.Scale = View.Zoom;
        if (Gestures.Pinch != 1 || View.IsDragging) (isMoving, chosen) = (false, MathF.Max(chosen ?? 0, Share));
        if (!isMoving) return;
        View.Zoom = View.Zoom.Nearing(Share, Pace);
        View.Transform.Position = View.Transform.Position.Nearing(Middle, Pace);
        isMoving = MathF.Abs(View.Zoom - Share) > Close || Vector3.Distance(View.Transform.Position, Middle) > Close;
    }

    /// <summary>
    /// Finds the middle of what lies above the water, can be raised first or is missed by somebody, and the distance from which all of it is seen.
    /// </summary>
    private void Frame()
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var block in Engine.Blocks)
        {
            var place = Engine.PlaceOf(block.Coordinates);
            if (block.Ground && (!block.Sunken || block.UnlockLevel <= 1 || IsMissed(block))) Include(place, Corner, Corner);
            else if (block.House != null && block.Object.IsActive) Include(place, Eaves + Storey * block.Coordinates.Y, Corner);
        }

        var guide = Engine._character1;
        if (guide != null && guide.Object.IsActive && guide.MyBlock!.Coordinates.Y == 0) Include(guide.Transform.Position, Hand, Hand);
        bool hasBoxes = Engine._containerSlots is [{ Object.IsActive: true }, ..];
        if (hasBoxes)
            foreach (var slot in Engine._containerSlots) Include(slot.Position, Box, Box);

        float aspect = GameView.Size.X / GameView.Size.Y;
        Share = Math.Clamp(MathF.Max((high.X - low.X) / 2 / (Half * aspect), (high.Z - low.Z) / Deep), Nearest, Farthest);
        var aim = new Vector3((low.X + high.X) / 2, 0, low.Z + Corner + (hasBoxes ? BoxesAhead : LandAhead) * Share);
        Middle = Vector3.Transform(aim, Heading) with { Y = View.Transform.Position.Y };

        void Include(Vector3 thing, float aside, float deep)
        {
            var (place, reach) = (Vector3.Transform(thing, Quaternion.Conjugate(Heading)), new Vector3(aside, 0, deep));
            (low, high) = (Vector3.Min(low, place - reach), Vector3.Max(high, place + reach));
        }

        bool IsMissed(VillageFuseBlock land) => Engine.Characters.Exists(villager => villager.TargetBlock == land);
    }
}
