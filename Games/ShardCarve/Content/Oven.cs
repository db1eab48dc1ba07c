namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Bakes anew whatever has been eaten, as soon as nobody is in the way: a town without end.</summary>
internal sealed class Oven : Component
{
    private const float BakeSeconds = 13, LookSeconds = .4f, RiseSeconds = .6f, Room = 1.8f, RoomGrowth = .55f;

    private readonly List<Tin> tins = [];
    private float next;
    private bool isGroundOld = true;

    public required Transform Eater { get; init; }
    public required WalkGround Ground { get; init; }

    /// <summary>A place in town, and what belongs there.</summary>
    private sealed class Tin(Vector3 place, Func<float, SceneObject> bake, float seconds)
    {
        public Vector3 Place => place;
        public SceneObject? Content { get; set; }
        public float EmptySince { get; set; } = float.NaN;

        public float Seconds => seconds;

        public SceneObject Bake(float eater) => bake(eater);
    }

    /// <summary>Puts something into the town that comes back whenever it is gone.</summary>
    /// <param name="bake">Is told how large the eater is by then.</param>
    public SceneObject Add(Vector3 place, Func<float, SceneObject> bake, float seconds = BakeSeconds)
    {
        var tin = new Tin(place, bake, seconds) { Content = bake(1) };
        tins.Add(tin);
        return tin.Content;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + LookSeconds;
        if (isGroundOld) Ground.Refresh();      // what rose a moment ago has its full size now
        isGroundOld = false;
        foreach (var tin in tins)
            if (tin.Content != null) tin.EmptySince = float.NaN;
            else if (float.IsNaN(tin.EmptySince)) (tin.EmptySince, isGroundOld) = (Clock.Time, true);
            else if (Clock.Time - tin.EmptySince > tin.Seconds
                && Vector3.Distance(tin.Place, Eater.Position) > Room + RoomGrowth * Eater.LocalScale.X)
            {
                Raise(tin);
                return;     // one after the other
            }
    }

    private void Raise(Tin tin)
    {
        var thing = tin.Content = tin.Bake(Eater.LocalScale.X);
        var size = thing.Transform.LocalScale;
        thing.Transform.LocalScale = size * .05f;
        Scenes.Active.Add(thing);
        thing.Transform.TweenScale(size, RiseSeconds).Ease(Ease.OutBack);
        Effects.Baked.Create(tin.Place, Quaternion.Identity);
        isGroundOld = true;
    }
}
