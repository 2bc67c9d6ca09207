using Pellomar.Game.Params;
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

/// <summary>Asks whether a match may begin.</summary>
public sealed class PHP_Client_Partie_VerifierPartie() : PHP_Base(GESTION_PARTIE_CLIENT)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For("verification");
}

/// <summary>Tells the server that the running match could not be joined.</summary>
public sealed class PHP_Client_Partie_AnnulerPartie() : PHP_Base(GESTION_PARTIE_CLIENT)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For("erreur_partie_client");
}

/// <summary>Asks for a replay, which comes to <see cref="PHP_Base.callback_binary"/>.</summary>
public sealed class PHP_Client_Partie_RecupArchive() : PHP_Base(GESTION_PARTIE_CLIENT)
{
    public int id_archive { get; set; }
    public int serveur_archive { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For("demande_replay")
        .With("id_archive", id_archive)
        .With("serveur_archive", serveur_archive);
}

/// <summary>Asks for the rules that a replay was played by.</summary>
public sealed class PHP_Client_Partie_RecupParams() : PHP_Base(GESTION_PARTIE_CLIENT)
{
    public int version_fruit { get; set; }
    public int version_combat { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For("demande_params")
        .With("version_fruit", version_fruit)
        .With("version_combat", version_combat);
}

/// <summary>Asks for the set-up of a match that this device plays by itself.</summary>
public sealed class PHP_GS_Partie_StartPartie() : PHP_Base(GESTION_PARTIE_GAME_SERVER)
{
    public string? ip_serv { get; set; }
    public int port { get; set; }
    public IReadOnlyList<int> joueurs { get; set; } = [];
    public string? type_de_partie { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .With("from_client", 1)
        .For("debut")
        .With("ip_serv", ip_serv ?? "127.0.0.1")
        .With("port", port)
        .With("joueurs", joueurs)
        .With("type_de_partie", type_de_partie ?? "normal")
        .With("version_fruit_client", ParamsJeu.version_fruits)
        .With("version_combat_client", ParamsJeu.version_combat)
        .With("version_param_pot", ParamsJeu.version_general)
        .With("version_fruit_general", ParamsJeu.version_fruits_general)
        .With("version_arene_et_club", ParamsJeu.version_arene_et_club);
}

/// <summary>Tells the server how a lesson has ended. Each list has one entry for each side.</summary>
public sealed class PHP_GS_Partie_FinPartie() : PHP_Base(GESTION_PARTIE_GAME_SERVER)
{
    public required string type_de_partie { get; set; }
    public IReadOnlyList<string> joueurs { get; set; } = [];
    public IReadOnlyList<int> etoiles { get; set; } = [];
    public IReadOnlyList<int> nectar { get; set; } = [];

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .With("from_client", 1)
        .For("fin")
        .With("type_de_partie", type_de_partie)
        .With("joueurs", string.Join(',', joueurs))
        .With("etoiles", etoiles)
        .With("nectar", nectar);
}
