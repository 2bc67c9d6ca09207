/*
 * Finds by reflection the static state that a full reset of the game leaves behind. The main test
 * resets, takes a snapshot of the static fields, puts something different into each, resets again
 * and compares. ChangingStatics picks the candidates, Change and Another make up the new values,
 * Content is what gets compared, and Restore undoes what the reset missed. The second test demands
 * that two other assemblies hold no changing statics at all.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Pellomar.App;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests;

public partial class ForgettingTests
{
    /// <summary>
    /// Entries have the form that Name returns, the declaring type without its namespace and then
    /// the member. A field listed here is neither changed nor compared.
    /// </summary>
    private static readonly string[] notForgottenByAModule =
    [
        // These end with the scene object that they belong to.
        "SetTimeout.current", "SetTimeout.currentUnscaled", "SoundManager.lastMusic",
        "GameController.IsReady", "GameController.VueActuelle", "GestionEmotes.CanEnvoi", "GestionTransition.etat", "Mega.NBMegas",
        "SetTimeout.slots", "SetTimeout.free", "SetTimeout.byMethod", "SetTimeout.due", "RessourcesLoader.ResourceReferences",
        "ControllerCombat.VendelsFruits", "ControllerCombat.UnitsJ1", "ControllerCombat.UnitsJ2", "ControllerCombat.mesproj",
        "GestionSpells.all", "GestionSpells.Slots",

        // These are set anew by every return home.
        "ViewManager.AfficheMenuApresCancelPartie", "ViewManager.GetBoutiqueOK",

        // These are emptied by every match.
        "GestionnaireStacks.played", "Quillvexs_Client.ActionValides", "Momomato.MesMomoma",

        // Their modules end what is in these, which only a living object stands.
        "PartieController.scripts", "SyncableObjects.syncableViews",

        // These hold for the whole process.
        "ParamClient.VERSION_CLIENT", "ParamClient.VERSION_CLIENT_COMPLETE", "ViewFactory.areTowersAnimated", "NativeDialogs.ID",
        "ViewFactory.animated", "SoundManager.sounds", "GameModules.modules",
    ];

    /// <summary>
    /// An auto-property keeps its value in a field such as &lt;IsReady&gt;k__BackingField. The
    /// group holds the property's own name.
    /// </summary>
    [GeneratedRegex("^<(.+)>k__BackingField$")]
    private static partial Regex BackingField { get; }

    [Fact]
    public void Every_static_flag_number_text_list_and_map_of_the_game_is_forgotten_by_its_module()
    {
        // The first reset makes the snapshot independent of what earlier tests left. The layers
        // are loaded from their files because the runtime loads an assembly only once something
        // needs it, and one not used yet would be missed.
        Wiring.Install();
        GameModules.ResetFully();
        var fresh = Directory.GetFiles(AppContext.BaseDirectory, "Pellomar.Game.*.dll")
            .Select(layer => Assembly.Load(AssemblyName.GetAssemblyName(layer)))
            .SelectMany(ChangingStatics)
            .Where(field => (IsPlain(field.FieldType) || IsCollection(field.FieldType)) && !notForgottenByAModule.Contains(Name(field)))
            .ToDictionary(field => field, field => (Value: field.GetValue(null), Content: Content(field)));

        // Content has copied the items into lists of its own, so changing a collection in place
        // leaves the snapshot as it was.
        foreach (var field in fresh.Keys) Change(field);
        GameModules.ResetFully();
        // Items are compared by Equals, so a reset has to bring back equal content, not the same
        // collection object.
        var kept = fresh.Keys.Where(field => !Content(field).SequenceEqual(fresh[field].Content)).ToList();
        // Comes before the assertions: they throw, and the made-up values would then stay for the
        // tests that follow.
        foreach (var field in kept) Restore(field, fresh[field].Value);

        // Without any field found, the next assertion would pass without having checked anything.
        Assert.NotEmpty(fresh);
        Assert.True(kept.Count == 0, $"Reset these in the FullReset of their GameModule: {string.Join(", ", kept.Select(Name))}");
    }

    /// <summary>
    /// No filter by type and no list of exceptions here: one changing static of whatever type fails
    /// the test, and its name shows in the message.
    /// </summary>
    [Theory]
    [InlineData(typeof(Json))]
    [InlineData(typeof(ServerOptions))]
    public void The_common_ground_and_the_server_have_nothing_to_forget(Type member) =>
        Assert.Empty(ChangingStatics(member.Assembly).Select(Name));

    /// <summary>Lists and maps that nobody replaces are among them when they are empty at first: the others are tables.</summary>
    private static IEnumerable<FieldInfo> ChangingStatics(Assembly assembly) => assembly.GetTypes()
        .Where(type => !type.FullName!.Contains('<') && !type.ContainsGenericParameters)
        .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(field => !field.IsLiteral && (!field.IsInitOnly || (IsCollection(field.FieldType) && Content(field).All(IsBlank))));

    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string);

    /// <summary>
    /// GetInterfaces leaves out the type itself, so it is appended for fields that are declared as
    /// IReadOnlyCollection&lt;&gt; directly.
    /// </summary>
    private static bool IsCollection(Type type) => type != typeof(string) && type.GetInterfaces().Append(type)
        .Any(each => each.IsGenericType && each.GetGenericTypeDefinition() == typeof(IReadOnlyCollection<>));

    /// <summary>
    /// An int[] of zeros is blank throughout and counts as state, while one holding 1 and 2 is a
    /// table.
    /// </summary>
    private static bool IsBlank(object? item) =>
        item is null || (item is ValueType && item.Equals(RuntimeHelpers.GetUninitializedObject(item.GetType())));

    /// <summary>
    /// A null collection and an empty one both give an empty list, so a reset may turn one into the
    /// other.
    /// </summary>
    private static List<object?> Content(FieldInfo field) => field.GetValue(null) switch
    {
        null => [],
        IEnumerable items and not string => [.. items.Cast<object?>()],
        var value => [value],
    };

    private static void Change(FieldInfo field)
    {
        var type = field.FieldType;
        var value = field.GetValue(null);
        if (IsPlain(type))
        {
            field.SetValue(null, Another(type, value));
            return;
        }

        // A writable field gets a new collection, so the old one stays intact for Restore. A
        // readonly field keeps its own, which is changed in place.
        if (!field.IsInitOnly)
            field.SetValue(null, value = type.IsArray ? Array.CreateInstance(type.GetElementType()!, 1) : Activator.CreateInstance(type));
        if (value is Array array)
        {
            array.SetValue(Another(type.GetElementType()!), 0);
            return;
        }

        // The parameters decide what is made up: one item for a list, a key and a value for a
        // dictionary.
        var add = type.GetMethods().First(method => method.Name is "Add" or "Enqueue" or "Push");
        add.Invoke(value, [.. add.GetParameters().Select(parameter => Another(parameter.ParameterType))]);
    }

    private static void Restore(FieldInfo field, object? value)
    {
        // A readonly field was picked because its content was blank, so clearing it brings that
        // back.
        if (!field.IsInitOnly) field.SetValue(null, value);
        else if (value is Array array) Array.Clear(array);
        else field.FieldType.GetMethod("Clear")!.Invoke(value, null);
    }

    private static object? Another(Type type, object? value = null)
    {
        // True becomes false; false or no value becomes true.
        if (type == typeof(bool)) return value is not true;
        if (type.IsEnum) return Enum.ToObject(type, 77);
        if (IsPlain(type)) return Convert.ChangeType(77, type, CultureInfo.InvariantCulture);
        // No instance can be made of these. A null added to an empty list still shows, as its
        // count goes from 0 to 1.
        if (type.IsAbstract || type.IsSubclassOf(typeof(Delegate))) return null;

        // Runs no constructor, so it needs no arguments and sets off nothing in the game.
        var other = RuntimeHelpers.GetUninitializedObject(type);
        if (!type.IsValueType) return other;

        // A struct of zeros would equal a blank array slot and the change would go unseen. One
        // with an int and a bool becomes 77 and true.
        foreach (var part in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            part.SetValue(other, Another(part.FieldType));
        return other;
    }

    private static string Name(FieldInfo field) => $"{field.DeclaringType!.Name}.{BackingField.Replace(field.Name, "$1")}";
}
