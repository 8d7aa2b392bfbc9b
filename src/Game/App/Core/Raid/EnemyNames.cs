namespace App.Core.Raid;

/// <summary>Draws the names of raiders and of those who are raided.</summary>
public sealed class EnemyNames(RaidNamesDto names, Random random)
{
    private static readonly string[]
        s_players = ["Player", "Gamer", "Pro", "Master", "Legend", "Expert", "Elite"],
        s_firstNames = ["Alex", "John", "Mike", "David", "Chris", "Steve", "Mark"],
        s_secondNames = ["Smith", "Johnson", "Williams", "Brown", "Jones", "Garcia", "Miller"];

    /// <summary>Raiders may come again.</summary>
    public string Any() => IsNickname ? AnyNickname() : AnyFullName();

    /// <summary>A name that was not drawn before, as long as there is one. `used` keeps those that were.</summary>
    public string Next(List<string> used)
    {
        var isNickname = IsNickname;
        var unused = (isNickname ? names.Nicknames : names.FirstNames.Zip(names.SecondNames, (first, second) => $"{first} {second}")).Except(used).ToArray();
        if (unused.Length == 0) used.Clear();
        var name = unused.Length > 0 ? One(unused) : isNickname ? AnyNickname() : AnyFullName();
        used.Add(name);
        return name;
    }

    private bool IsNickname => random.NextDouble() < 0.5;
    private string AnyNickname() => names.Nicknames.Count > 0 ? One(names.Nicknames) : $"{One(s_players)}{random.Next(100, 999)}";

    private string AnyFullName() => names.FirstNames.Count > 0 && names.SecondNames.Count > 0
        ? $"{One(names.FirstNames)} {One(names.SecondNames)}"
        : $"{One(s_firstNames)} {One(s_secondNames)}";

    private string One(IReadOnlyList<string> all) => all[random.Next(all.Count)];
}
