namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using R3;

/// <summary>Moves the arrow and its mat from where a thing is paid to where it is used.</summary>
internal sealed class ArrowMover : Component
{
    public required UnlockeableItemBehaviour _item;
    public required Transform _arrow;
    public required Vector3 _use;

    /// <summary>What the arrow is moved by there, while the mat stays.</summary>
    public Vector3 _aside;

    protected override void OnStarted() => _item.UnlockData.Subscribe(data =>
    {
        if (data.Level == 0) return;
        _arrow.LocalPosition = _use;
        _arrow.Object.Find(Spots.MarkerAir)!.Transform.LocalPosition = _aside;
        _arrow.Object.Find(Spots.MarkerGround)!.SetActive(true);
    }).RegisterTo(DestroyToken);
}
