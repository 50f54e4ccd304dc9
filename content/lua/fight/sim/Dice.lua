-- Chance for a fight. Equal seeds give equal throws, so a fight can be repeated.

local Dice = class()

-- Small enough for whole numbers in a Lua number.
local Factor, Modulus = 48271, 2147483647

function Dice:Init(seed) self.state = seed % (Modulus - 1) + 1 end

--- From 0 up to, but not including, 1.
function Dice:Throw()
  self.state = self.state * Factor % Modulus
  return self.state / Modulus
end

function Dice:Between(low, high) return low + (high - low) * self:Throw() end

--- One of the elements of a list.
function Dice:Pick(list) return list[math.floor(self:Throw() * #list) + 1] end

return Dice
