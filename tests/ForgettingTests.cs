using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Pellomar.App;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests;

public partial class ForgettingTests
{
    private static readonly string[] notForgottenByAModule =
    [
        // These end with the scene object that they belong to.
        "SetTimeout.current", "SetTimeout.currentUnscaled", "SoundManager.lastMusic",
        "GameController.IsReady", "GameController.VueActuelle", "GestionEmotes.CanEnvoi", "GestionTransition.etat", "Mega.NBMegas",

        // These are set anew by every return home.
        "ViewManager.AfficheMenuApresCancelPartie", "ViewManager.GetBoutiqueOK",

        // These hold for the whole process.
        "ParamClient.VERSION_CLIENT", "ParamClient.VERSION_CLIENT_COMPLETE", "ViewFactory.areTowersAnimated", "NativeDialogs.ID",
    ];

    [GeneratedRegex("^<(.+)>k__BackingField$")]
    private static partial Regex BackingField { get; }

    [Fact]
    public void Every_static_flag_number_and_text_of_the_game_is_forgotten_by_its_module()
    {
        Wiring.Install();
        GameModules.ResetFully();
        var fresh = Directory.GetFiles(AppContext.BaseDirectory, "Pellomar.Game.*.dll")
            .Select(layer => Assembly.Load(AssemblyName.GetAssemblyName(layer)))
            .SelectMany(ChangingStatics)
            .Where(field => IsPlain(field.FieldType) && !notForgottenByAModule.Contains(Name(field)))
            .ToDictionary(field => field, field => field.GetValue(null));

        foreach (var (field, value) in fresh) field.SetValue(null, Another(field.FieldType, value));
        GameModules.ResetFully();
        var kept = fresh.Keys.Where(field => !Equals(field.GetValue(null), fresh[field])).Select(Name).ToList();
        foreach (var (field, value) in fresh) field.SetValue(null, value);

        Assert.NotEmpty(fresh);
        Assert.True(kept.Count == 0, $"Reset these in the FullReset of their GameModule: {string.Join(", ", kept)}");
    }

    [Theory]
    [InlineData(typeof(Json))]
    [InlineData(typeof(ServerOptions))]
    public void The_common_ground_and_the_server_have_nothing_to_forget(Type member) =>
        Assert.Empty(ChangingStatics(member.Assembly).Select(Name));

    private static IEnumerable<FieldInfo> ChangingStatics(Assembly assembly) => assembly.GetTypes()
        .Where(type => !type.FullName!.Contains('<') && !type.ContainsGenericParameters)
        .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(field => !field.IsLiteral && !field.IsInitOnly);

    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string);

    private static object Another(Type type, object? value) => value switch
    {
        bool flag => !flag,
        Enum => Enum.ToObject(type, 77),
        _ => Convert.ChangeType(77, type, CultureInfo.InvariantCulture),
    };

    private static string Name(FieldInfo field) => $"{field.DeclaringType!.Name}.{BackingField.Replace(field.Name, "$1")}";
}
