/*
 * Fails when a value of ResetStep appears in no module's Reset rows once Wiring.Install has run.
 */
using Pellomar.App;
using Pellomar.Game.Util;

namespace Pellomar.Tests;

public class ModulesTests
{
    [Fact]
    public void Every_step_of_the_reset_is_taken_by_some_module()
    {
        Wiring.Install();

        Assert.Empty(Enum.GetValues<ResetStep>().Except(GameModules.All.SelectMany(module => module.Reset).Select(row => row.Step)));
    }
}
