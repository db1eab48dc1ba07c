namespace Quandrel.Slicing.Content;

using Quandrel.Runtime;

/// <summary>A key that is there while something can be served.</summary>
internal sealed class ServingKey : Component
{
    /// <summary>The hint that stood in its place has gone by then.</summary>
    private const float Later = .5f;

    private float waited;

    public required SliceManager Food { get; init; }
    public required SceneObject Key { get; init; }

    protected override void OnCreated() => Key.SetActive(false);

    protected override void OnUpdate()
    {
        bool isReady = Food.EatablePieces.Count > 0 && !Food.IsEating;
        waited = isReady ? waited + Clock.Delta : 0;
        if (Key.ActiveSelf != waited > Later) Key.SetActive(waited > Later);
    }
}
