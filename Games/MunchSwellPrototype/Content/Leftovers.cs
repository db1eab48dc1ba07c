namespace Quandrel.MunchSwellPrototype;

using Quandrel.MunchSwell;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Keeps a world as its eater has left it, and him as large as he was, until he wants to begin again or nothing is left.</summary>
public sealed class Leftovers : Component
{
    private MunchSwellCharacter? eater;
    private Meal? meal;
    private int world;

    /// <summary>Where he stands in a new world: who has not taken a step has only watched what hops into his mouth by itself.</summary>
    private (float X, float Z)? start;

    public required string File { get; init; }

    /// <summary>All there is in a new world, in the same order each time.</summary>
    public required SceneObject[] Food { get; init; }

    /// <summary>How many worlds have been emptied there.</summary>
    public static int CountWorlds(string file) => SaveSystem.LoadIfThere<Meal>(SaveSystem.PersistentPath(file))?.World ?? 0;

    protected override void OnUpdate()
    {
        if (eater == null) Resume();
        if (meal is null || eater == null) return;
        var place = eater.Transform.Position;
        (meal.X, meal.Z) = (place.X, place.Z);
    }

    protected override void OnDestroyed()
    {
        if (meal is null || meal.Eaten.Length == Food.Length || (meal.X, meal.Z) == start) return;
        bool isBeginningAgain = ArcadeVisit.Current.IsBeginningAgain;
        SaveSystem.Save(File, isBeginningAgain ? new() { World = world } : meal);
        if (!isBeginningAgain) ArcadeVisit.Current.PartingWord = "Your leftovers wait for you!";
    }

    private void Resume()
    {
        eater = Scenes.Find<MunchSwellCharacter>();
        if (eater == null) return;
        eater.Ate += _ => Note();
        var saved = SaveSystem.LoadIfThere<Meal>(SaveSystem.PersistentPath(File));
        world = saved?.World ?? 0;
        if (saved is not { Level: > 0 })
        {
            start = (eater.Transform.Position.X, eater.Transform.Position.Z);
            return;
        }

        meal = saved;
        foreach (int eaten in saved.Eaten)
            if (eaten >= 0 && eaten < Food.Length) Food[eaten].Destroy();
        eater.Resume(saved.Level, saved.Amount);
        eater.Transform.Position = new(saved.X, 0, saved.Z);
    }

    private void Note()
    {
        meal ??= new() { World = world };
        (meal.Level, meal.Amount) = (eater!.Level, eater.EatAmount);
        meal.Eaten = [.. Enumerable.Range(0, Food.Length).Where(i => Food[i] == null || Food[i].Get<Eatable>() is { IsAlive: false })];
        if (meal.Eaten.Length == Food.Length) SaveSystem.Save(File, new Meal { World = world + 1 });     // the next one is built before this one ends
    }

    private sealed class Meal
    {
        /// <summary>0: nothing has been eaten yet.</summary>
        public int Level { get; set; }

        /// <summary>How many he has emptied before this one.</summary>
        public int World { get; set; }
        public float Amount { get; set; }
        public float X { get; set; }
        public float Z { get; set; }

        /// <summary>Places in the list of all food.</summary>
        public int[] Eaten { get; set; } = [];
    }
}
