namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Who is about in the field. The boars come herd by herd, with a rest between them; a pet that was beaten comes back when it is well.
/// </summary>
public sealed class Inhabitants : Component
{
    private const float Breather = 2.6f, Recovery = 9;

    /// <summary>From where one comes back to the player: from outside the picture, and not right past our eyes.</summary>
    private static readonly Vector3 Home = new(-7, 0, 0);

    private readonly List<(string Name, float Due)> _resting = [];
    private float _nextHerd;
    private int _herd;

    public required Transform Walker { get; init; }
    public required SceneObject[] Herds { get; init; }

    public List<PetBehavior> Pets { get; } = [];
    public List<PetBehavior> Boars { get; } = [];

    /// <summary>The last boar has been chased away, and no more will come.</summary>
    public bool IsQuiet => Boars.Count == 0 && _herd == Herds.Length;

    /// <summary>The number of the one that came last.</summary>
    public int Herd => _herd;

    public bool IsLastHerd => _herd == Herds.Length;

    public event Action? HerdCame, BoarLeft;
    public event Action<string>? PetLeft, PetCame;

    protected override void OnStarted()
    {
        foreach (var pet in Scenes.FindAll<PetBehavior>())
            if (pet.MyTeam == PetBehavior.Team.Player) Pets.Add(pet);
        CallHerd();
    }

    protected override void OnUpdate()
    {
        for (int i = Boars.Count - 1; i >= 0; i--)
        {
            if (!IsBeaten(Boars[i])) continue;
            Boars.RemoveAt(i);
            _nextHerd = Clock.Time + Breather;
            BoarLeft?.Invoke();
        }

        if (Boars.Count == 0 && !IsLastHerd && Clock.Time > _nextHerd) CallHerd();
        for (int i = Pets.Count - 1; i >= 0; i--)
        {
            if (!IsBeaten(Pets[i])) continue;
            string name = Pets[i].Object.Name;
            Pets.RemoveAt(i);
            _resting.Add((name, Clock.Time + Recovery));
            PetLeft?.Invoke(name);
        }

        if (_resting.Count > 0 && Clock.Time > _resting[0].Due) BringBack();
    }

    private static bool IsBeaten(PetBehavior pet) => pet == null || pet.Object.Require<Entity>()._health <= 0;

    private void CallHerd()
    {
        var herd = Herds[_herd++];
        herd.SetActive(true);
        herd.GetAllInChildren(Boars);
        HerdCame?.Invoke();
    }

    private void BringBack()
    {
        string name = _resting[0].Name;
        _resting.RemoveAt(0);
        var place = Walker.Position + Home;
        if (Scenes.Find<WalkGround>() is { } ground && ground.FindNearest(place, Home.Length(), out var ashore)) place = ashore;
        var pet = Critters.BuildFriend(name, place);
        Object.Scene!.Add(pet);
        Pets.Add(pet.Require<PetBehavior>());
        PetCame?.Invoke(name);
    }
}
