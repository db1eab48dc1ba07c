/*
 * Sends birds to spots that have none, either in a scan over the spots in the scenes or when a
 * spot raises its event while this component is enabled. Both ways end in AddBird.
 */
namespace Quandrel.Home.Animals;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Brings birds to the spots of the home.</summary>
public sealed class BirdEngine : Component, IBirdEngine
{
    private const float HighUp = 6, FarOff = 10;
    private const int Aside = 5;

    /// <summary>Only the first is used.</summary>
    public required Template<BirdBehavior>[] _birdTemplates;
    public float _appearChancePercent = 45;

    public void ScanForBirdSpots()
    {
        foreach (var spot in Scenes.FindAll<BirdSpot>()) AddBird(spot);
    }

    protected override void OnEnabled() => BirdSpot.BirdSpotAdded += AddBird;

    protected override void OnDisabled() => BirdSpot.BirdSpotAdded -= AddBird;

    private void AddBird(BirdSpot spot)
    {
        // The chance is a percentage: at 45, a roll below 0.45 brings a bird and a higher one
        // leaves the spot empty.
        if (spot.BirdBehavior != null || Dice.Value >= _appearChancePercent / 100) return;
        var place = spot.Transform.Position;
        var from = place + new Vector3(-Dice.Range(-Aside, Aside), HighUp, FarOff);
        spot.BirdBehavior = _birdTemplates[0].Create(from, Quaternion.Identity, Object);
        spot.BirdBehavior.FlyToTarget(place);
    }
}
