namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;

/// <summary>A pet on a stool, which makes room as soon as a guest means to sit there, or where the picture's edge would cut it in two.</summary>
internal sealed class KeepsSeatWarm : Component
{
    private const float PerSecond = 9, Gone = .02f;

    private float share = 1;

    public required CustomerTable Table { get; init; }

    public required SceneObject Pet { get; init; }

    /// <summary>From 0.</summary>
    public required int Seat { get; init; }

    protected override void OnUpdate()
    {
        share = share.Nearing(Table.IsTaken(Seat) || !SeenWhole.IsWhole(Transform.Position, Tables.PetHalf) ? 0 : 1, PerSecond);
        Transform.LocalScale = new(share);
        Pet.SetActive(share > Gone);
    }
}
