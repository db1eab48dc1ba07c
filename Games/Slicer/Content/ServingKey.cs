namespace Quandrel.Slicing.Content;

using Quandrel.Runtime;

/// <summary>A key that is there while something can be served.</summary>
internal sealed class ServingKey : Component
{
    public required SliceManager Food { get; init; }
    public required SceneObject Key { get; init; }

    protected override void OnCreated() => Key.SetActive(false);

    protected override void OnUpdate()
    {
        bool isReady = Food.EatablePieces.Count > 0 && !Food.IsEating;
        if (Key.ActiveSelf != isReady) Key.SetActive(isReady);
    }
}
