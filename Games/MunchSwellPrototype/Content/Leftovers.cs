namespace Quandrel.MunchSwellPrototype;

using Quandrel.MunchSwell;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Keeps a world as its eater has left it, and him as large as he was, until he wants to begin again or nothing is left.</summary>
public sealed class Leftovers : Component
{
    private MunchSwellCharacter? eater;
    private Meal? meal;

    public required string File { get; init; }

    /// <summary>All there is in a new world, in the same order each time.</summary>
    public required SceneObject[] Food { get; init; }

    protected override void OnUpdate()
    {
        if (eater == null) Resume();
        if (meal is null || eater == null) return;
        var place = eater.Transform.Position;
        (meal.X, meal.Z) = (place.X, place.Z);
    }

    protected override void OnDestroyed()
    {
        if (meal is null) return;
        bool isOver = ArcadeVisit.Current.IsBeginningAgain || meal.Eaten.Length == Food.Length;
        SaveSystem.Save(File, isOver ? new() : meal);
    }

    private void Resume()
    {
        eater = Scenes.Find<MunchSwellCharacter>();
        if (eater == null) return;
        eater.Ate += _ => Note();
        if (SaveSystem.LoadIfThere<Meal>(SaveSystem.PersistentPath(File)) is not { Level: > 0 } saved) return;
        meal = saved;
        foreach (int eaten in saved.Eaten)
            if (eaten >= 0 && eaten < Food.Length) Food[eaten].Destroy();
        eater.Resume(saved.Level, saved.Amount);
        eater.Transform.Position = new(saved.X, 0, saved.Z);
    }

    private void Note()
    {
        meal ??= new();
        (meal.Level, meal.Amount) = (eater!.Level, eater.EatAmount);
        meal.Eaten = [.. Enumerable.Range(0, Food.Length).Where(i => Food[i] == null || Food[i].Get<Eatable>() is { IsAlive: false })];
    }

    private sealed class Meal
    {
        /// <summary>0: nothing has been eaten yet.</summary>
        public int Level { get; set; }
        public float Amount { get; set; }
        public float X { get; set; }
        public float Z { get; set; }

        /// <summary>Places in the list of all food.</summary>
        public int[] Eaten { get; set; } = [];
    }
}
