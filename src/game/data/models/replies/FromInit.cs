using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The first reply of every start: languages, addresses, session.</summary>
public static class FromInit
{
    /// <summary>2: the next login continues the session; anything else: a full login.</summary>
    public static int loginType { get; private set; } = 1;

    /// <summary>Every later request carries it.</summary>
    public static string? session { get; set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("init") is not { } init) return RetourServeur.ACTION_NON_VALIDE;

        ModelLangue.FromList(init.GetList("langues"));
        ParamServeur.Init(init.GetDictionary("assets"), init.GetDictionary("services"));
        ModelPaiements.FORCE_OFFRES = init.GetInt("force_offres") == 1;
        session = init.GetString("session");
        loginType = init.GetInt("login_type", 1);
        return RetourServeur.SUCCESS;
    }

    public static void Forget()
    {
        loginType = 1;
        session = null;
    }
}
