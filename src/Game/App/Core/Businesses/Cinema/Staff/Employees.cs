/*
 * Defines the people of a studio: a common contract, a base class with the personal data and one
 * sealed class for each kind. A kind supplies only constants, namely its configuration key, text
 * key and category, while Init fills in the person after construction. The concrete type itself
 * identifies the kind, as other code compares GetType() and creates people from a Type.
 */
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Somebody who works for a studio, or would like to.</summary>
public interface IEmployee
{
    /// <summary>Key of the kind in the configuration.</summary>
    string DtoKey { get; }
    /// <summary>Key of the text that names several of the kind.</summary>
    string LocalizedKey { get; }
    /// <summary>
    /// Wider than the kind: novice, experienced and expert actors all count as Actors.
    /// </summary>
    CinemaEmployeeCategory Category { get; }
    string FirstName { get; }
    string SecondName { get; }
    /// <summary>Salary of an hour, in whole dollars.</summary>
    long Salary { get; }
    int Skill { get; }
    /// <summary>
    /// Made by EmployeeCreator from the kind's icon and the first name in lower case.
    /// </summary>
    string Icon { get; }
    /// <summary>Set while the person works on a film.</summary>
    bool InProject { get; set; }
    /// <summary>
    /// Stands in for constructor arguments, because people are created from a Type without any.
    /// </summary>
    void Init(string firstName, string secondName, long salary, int skill, string icon);
}

/// <summary>
/// The order of the values is also the order of the cells in SkillStrip.
/// </summary>
public enum CinemaEmployeeCategory { Actors, ProductionDesigners, Directors, Screenwriters }

/// <summary>
/// Json.NET saves fields here, including those behind the automatic properties, under names that
/// derive from the property names. Renaming a property therefore breaks the link to data already
/// saved. The overridden keys and categories have no field and are not written.
/// </summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class Employee : IEmployee
{
    public abstract string DtoKey { get; }
    public abstract string LocalizedKey { get; }
    public abstract CinemaEmployeeCategory Category { get; }
    public string FirstName { get; private set; } = "";
    public string SecondName { get; private set; } = "";
    public long Salary { get; private set; }
    public int Skill { get; private set; }
    public string Icon { get; private set; } = "";
    public bool InProject { get; set; }

    /// <summary>
    /// Also clears InProject, so a call on somebody who is filming would mark them as free.
    /// </summary>
    public void Init(string firstName, string secondName, long salary, int skill, string icon) =>
        (FirstName, SecondName, Salary, Skill, Icon, InProject) = (firstName, secondName, salary, skill, icon, false);
}

// The names of these classes are also the keys of their texts.

[SavedName("NoviceActor"), JsonObject(MemberSerialization.Fields)]
public sealed class NoviceActor : Employee
{
    /// <summary>
    /// Must match a key in CinemaEmployeesDto.Employees, where skill, salary and price are looked
    /// up.
    /// </summary>
    public override string DtoKey => "novice_actor";
    /// <summary>
    /// Differs in wording from DtoKey, so neither key can be derived from the other.
    /// </summary>
    public override string LocalizedKey => "movie/debutant_actors";
    public override CinemaEmployeeCategory Category => CinemaEmployeeCategory.Actors;
}

[SavedName("ExperiencedActor"), JsonObject(MemberSerialization.Fields)]
public sealed class ExperiencedActor : Employee
{
    public override string DtoKey => "experienced_actor";
    public override string LocalizedKey => "movie/experienced_actors";
    public override CinemaEmployeeCategory Category => CinemaEmployeeCategory.Actors;
}

/// <summary>
/// Sealed like the other kinds, so comparing exact types cannot miss a subclass.
/// </summary>
[SavedName("ExpertActor"), JsonObject(MemberSerialization.Fields)]
public sealed class ExpertActor : Employee
{
    public override string DtoKey => "expert_actor";
    public override string LocalizedKey => "movie/actors_experts";
    public override CinemaEmployeeCategory Category => CinemaEmployeeCategory.Actors;
}

[SavedName("ProductionDesigner"), JsonObject(MemberSerialization.Fields)]
public sealed class ProductionDesigner : Employee
{
    public override string DtoKey => "production_designer";
    public override string LocalizedKey => "movie/production_designers";
    public override CinemaEmployeeCategory Category => CinemaEmployeeCategory.ProductionDesigners;
}

[SavedName("Director"), JsonObject(MemberSerialization.Fields)]
public sealed class Director : Employee
{
    public override string DtoKey => "director";
    public override string LocalizedKey => "movie/directors";
    public override CinemaEmployeeCategory Category => CinemaEmployeeCategory.Directors;
}

[SavedName("Screenwriter"), JsonObject(MemberSerialization.Fields)]
public sealed class Screenwriter : Employee
{
    public override string DtoKey => "screenwriter";
    /// <summary>
    /// Singular, unlike the text keys of the other kinds; it has to match the key in the texts as
    /// it stands.
    /// </summary>
    public override string LocalizedKey => "movie/screenwriter";
    public override CinemaEmployeeCategory Category => CinemaEmployeeCategory.Screenwriters;
}
