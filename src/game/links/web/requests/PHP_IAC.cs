/*
 * Builds the requests of the island. A request describes itself in toDico, and PHP_IAC_Base.ToForm
 * writes the finished map as JSON and sends it twice, scrambled as cr_datas and plain as
 * cr_datass. The map grows in layers: the entries of PHP_Base, then the island's levels once it is
 * loaded, then the request's own service_demande and fields. PHP_Boutique_AchatBooster differs: it
 * overrides ToForm and puts its fields outside the JSON.
 */
using Pellomar.Game.Models;
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

/// <summary>A request of the island: its fields travel as one JSON text, scrambled and plain, and the island's levels with them.</summary>
public abstract class PHP_IAC_Base() : PHP_Base(SERVICE_ILE_AUX_CHAMPIS)
{
    public override RequestForm ToForm(int old_xml)
    {
        // The call reaches the override of the concrete class, so its entries are in the text. It
        // is made once, so that both pairs carry the same JSON.
        var json = Json.Write(toDico());
        // The key here comes from old_xml, whereas ControllerExternalData unscrambles the reply
        // with the key of the request's xml_id.
        return ToFormCrypt(old_xml)
            .With("cr_datas", Vigenere.CrypteVigenere(json, ControllerExternalData.GetSecureKey(old_xml), limite: false))
            .With("cr_datass", json);
    }

    public override JsonMap toDico()
    {
        // An island that is not loaded yet has nothing to tell.
        if (!ModelIleAuxChampis.IsLoaded) return base.toDico();

        // The levels are read when the form is built, not when the request is created, so a change
        // made in between goes along.
        return new(base.toDico())
        {
            ["niv_production"] = ModelIleAuxChampis.GetNivProduction(),
            ["niv_caserne"] = IACCaserne.NivActu,
            ["last_maj"] = ModelIleAuxChampis.LastMaj,
            ["nb_piments"] = ModelIleAuxChampis.NBPiments,
        };
    }
}

/// <summary>Asks for the whole island.</summary>
public sealed class PHP_IAC_Load : PHP_IAC_Base
{
    public override JsonMap toDico() => new(base.toDico()) { ["service_demande"] = (int)IslandRequest.Load };
}

/// <summary>
/// Has no fields of its own: what it carries is the levels that the base adds, and those are
/// missing while the island is not loaded.
/// </summary>
public sealed class PHP_IAC_SaveGeneral : PHP_IAC_Base
{
    public override JsonMap toDico() => new(base.toDico()) { ["service_demande"] = (int)IslandRequest.Save };
}

public sealed class PHP_IAC_ActionPot : PHP_IAC_Base
{
    /// <summary>
    /// The numbers 1, 2 and 3 go out as action_ferme, so a member inserted in the middle would
    /// renumber those after it.
    /// </summary>
    public enum ActionPotChampi { COMMANDER = 1, OUVRIR, ACHAT_SLOT }

    /// <summary>
    /// The caller has to set it: left alone it is 0, which is no member of the enum.
    /// </summary>
    public ActionPotChampi action { get; set; }
    public int position { get; set; }

    public override JsonMap toDico() => new(base.toDico())
    {
        ["service_demande"] = (int)IslandRequest.Farm,
        ["action_ferme"] = (int)action,
        ["position"] = position,
    };
}

public sealed class PHP_IAC_Caserne_Upgrade : PHP_IAC_Base
{
    public override JsonMap toDico() => new(base.toDico()) { ["service_demande"] = (int)IslandRequest.Barracks, ["action_caserne"] = 1 };
}

public sealed class PHP_IAC_Caserne_MajFruits : PHP_IAC_Base
{
    /// <summary>
    /// Travels as one text joined by commas: [3, 7] becomes 3,7 and an empty list becomes an empty
    /// text.
    /// </summary>
    public IReadOnlyList<int> liste_fruits { get; set; } = [];

    public override JsonMap toDico() => new(base.toDico())
    {
        ["service_demande"] = (int)IslandRequest.Barracks,
        ["action_caserne"] = 2,
        ["liste_fruits"] = RequestForm.Join(liste_fruits),
    };
}

public sealed class PHP_IAC_Production_AchatOuvrier : PHP_IAC_Base
{
    public int num_production { get; set; }
    public int num_ouvrier { get; set; }

    public override JsonMap toDico() => new(base.toDico())
    {
        ["service_demande"] = (int)IslandRequest.Production,
        ["action_production"] = 1,
        ["num_production"] = num_production,
        ["num_ouvrier"] = num_ouvrier,
    };
}

public sealed class PHP_IAC_Training_StartTraining : PHP_IAC_Base
{
    public int no_fruit { get; set; }
    public int position { get; set; }

    public override JsonMap toDico() => new(base.toDico())
    {
        ["service_demande"] = (int)IslandRequest.Training,
        ["action_entrainement"] = 1,
        ["no_fruit"] = no_fruit,
        ["position"] = position,
    };
}

public sealed class PHP_IAC_Training_Collecter : PHP_IAC_Base
{
    public int position { get; set; }

    public override JsonMap toDico() => new(base.toDico())
    {
        ["service_demande"] = (int)IslandRequest.Training,
        ["action_entrainement"] = 2,
        ["position"] = position,
    };
}

public sealed class PHP_IAC_Chateau_Upgrade : PHP_IAC_Base
{
    public override JsonMap toDico() => new(base.toDico()) { ["service_demande"] = (int)IslandRequest.Castle, ["action_chateau"] = 1 };
}

/// <summary>
/// Carries action_booster 2 inside the JSON, while the purchase of a booster sends action_booster=1
/// as a plain pair.
/// </summary>
public sealed class PHP_IAC_Production_ActiverBooster : PHP_IAC_Base
{
    public int num_booster { get; set; }
    public int position { get; set; }

    public override JsonMap toDico() => new(base.toDico())
    {
        ["service_demande"] = (int)IslandRequest.Boosters,
        ["action_booster"] = 2,
        ["num_booster"] = num_booster,
        ["position"] = position,
    };
}

/// <summary>Buys a booster. The fields of its own follow the JSON as plain pairs.</summary>
public sealed class PHP_Boutique_AchatBooster : PHP_IAC_Base
{
    public int num_booster { get; set; }

    /// <summary>
    /// This class does not override toDico, so the JSON holds only what its base classes enter, and
    /// the request is named by the plain pair that For appends.
    /// </summary>
    public override RequestForm ToForm(int old_xml) =>
        base.ToForm(old_xml).With("num_booster", num_booster).For(IslandRequest.Boosters).With("action_booster", 1);
}
