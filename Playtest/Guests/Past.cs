namespace Quandrel.Playtest;

/// <summary>What a guest brings along.</summary>
/// <param name="Save">None: he has never been here.</param>
internal sealed record Past(string Name, string? Save)
{
    public static IReadOnlyList<Past> All { get; } =
    [
        new("new", null),
        new("coins", """
            {
                "SessionCount": 2, "SoftCurrency": 284, "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
                "ChestUnlocks": { "TutorialChestsGiven": 1, "ChestUnlockSlots": [ { "Data": { "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "Config": "tutorial" } } ] }
            }
            """),
        new("hour", """
            {
                "SessionCount": 6, "SoftCurrency": 460, "PremiumCurrency": 90, "HasGainedSoftCurrency": true, "HasGainedPremiumCurrency": true,
                "UnlockedGames": ["piledelve", "timberfell", "splashchute", "somerhop", "grillrush"], "ExperienceSaveState": { "Level": 6 },
                "BoostTokens": { "HasReceivedFreeTutorialTokens": true, "TokenCount": 4 },
                "InventoryItems": [ { "ItemId": "Sofa", "Amount": 2 }, { "ItemId": "Plant", "Amount": 3 } ],
                "PetsSaveState": { "IsUnlocked": true, "UnlockedPets": ["Dog", "Owl"], "NewPets": ["Owl"], "CurrentPrimaryPet": "Dog" },
                "HatsSaveState": { "UnlockedHats": ["Cap"] },
                "ChestUnlocks": {
                    "TutorialChestsGiven": 2,
                    "ChestUnlockSlots": [ { "Data": { "DurationInSeconds": 5400, "Config": "default", "Guid": "AAAAAAAAAAAAAAAAAAAAAg==" } } ]
                },
                "FirstTimeUserExperienceSaveState": {
                    "FirstGame": "piledelve", "HasSeenGameHubFirstPhase": true, "HasSeenGameHubSecondPhase": true, "HasSeenChestSlotTutorial": true,
                    "HasSeenSecondChest": true, "HasSeenItemTutorial": true, "HasBuiltAnyGridSectionAtHome": true,
                    "HasSpentSoftCurrencyOnAnyGridSection": true, "HasBuiltEnoughGridSectionAtHomeToAccessGames": true,
                    "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true, "SecondPortalEntranceDone": true
                },
                "GameSaveStates": {
                    "home": { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house", "kitchen", "bedroom"] } },
                    "gamehub": { "Rooms": [ { "Index": 0, "IsUnlocked": true, "AssignedGame": "GrillRush" }, { "Index": 1, "IsUnlocked": true } ] },
                    "timberfell": { "CompletedLevelCount": 3, "CoinsAmount": 150 }
                }
            }
            """),
    ];
}
