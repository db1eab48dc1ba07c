namespace Quandrel.ShardCarve.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Slices that have fallen before the eater, as we see him, are out of the picture until they fly: the large ones would hide him.</summary>
internal sealed class FreeTable : Component
{
    private const float BetweenLooks = .2f, Beside = .5f, Before = 3.2f, Near = .1f, Tall = .12f;

    /// <summary>From so far before him on, the whole width of the picture belongs to the ground.</summary>
    private const float Foreground = .95f, Width = 2.1f;

    private readonly Vanishing gone = new();
    private List<SliceObject> things = [];
    private float nextLook;

    public required Transform Eater { get; init; }

    protected override void OnLateUpdate()
    {
        if (Clock.Time >= nextLook) (things, nextLook) = (Scenes.FindAll<SliceObject>(), Clock.Time + BetweenLooks);
        foreach (var thing in things)
            if (thing != null && thing.timesSliced > 0 && thing.Object.TryGet<MeshRenderer>(out var look) && IsBeforeHim(thing, look))
                gone.Hide(look);
        gone.Update();
    }

    protected override void OnDisabled() => gone.ShowAll();

    private bool IsBeforeHim(SliceObject thing, MeshRenderer look)
    {
        if (!thing.Object.TryGet<Collider>(out var body) || !body.Enabled) return false;        // it is on its way to his mouth
        var (bounds, place, size) = (look.Bounds, Eater.Position, Eater.LocalScale.X);
        float before = (place.Z - bounds.Centre.Z) / size, beside = (before > Foreground ? Width : Beside) * size;
        return bounds.Size.Y > Tall * size && bounds.Min.X < place.X + beside && bounds.Max.X > place.X - beside && before is > Near and < Before;
    }
}
