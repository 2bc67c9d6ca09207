/*
 * Keeps the friend list and the invitation limits and bonuses from the latest reply in static
 * state, which FromDictionary overwrites and Forget resets through the same path.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The player's friends, and what inviting them brings.</summary>
public static class ModelAmis
{
    public static int max_amis_invite { get; private set; }
    public static int min_ami_destruction { get; private set; }
    public static ParamOffreParainage? bonus_ami_recoltable { get; private set; }
    public static ParamOffreParainage? next_bonus_ami_recoltable { get; private set; }
    public static List<ModelAmi> liste_amis { get; } = [];

    public static void FromDictionary(JsonMap? dico)
    {
        // Null leaves the earlier state alone, whereas an empty map gets past this guard.
        if (dico is null) return;
        max_amis_invite = dico.GetInt("max_amis_invite");
        min_ami_destruction = dico.GetInt("min_ami_destruction");
        bonus_ami_recoltable = ReadBonus("bonus_ami_recoltable");
        next_bonus_ami_recoltable = ReadBonus("next_bonus_ami_recoltable");
        liste_amis.ReplaceWith(dico.GetRecords("classement", ModelAmi.FromDictionary));

        // Without a dictionary under the key the bonus becomes null, so one from an earlier reply
        // does not linger.
        ParamOffreParainage? ReadBonus(string key) => dico.GetDictionary(key) is { } offer ? new(offer) : null;
    }

    public static void Forget() => FromDictionary([]);
}
